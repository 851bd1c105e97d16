import {Common} from '@/core/common/Common';
import {COMMON_CONSTANTS} from '@/core/constants/appConstants';

const {image_separator} = COMMON_CONSTANTS;

/** The paths in the text that an entry's pictures make. */
export const splitPictures = (value: unknown) =>
  String(value ?? '')
    .split(image_separator)
    .filter(Common.isHavingContent);
export const joinPictures = (paths: readonly string[]) => paths.join(image_separator);
