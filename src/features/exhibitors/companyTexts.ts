import {Common} from '@/core/common/Common';
import {LanguageText} from '@/core/language/LanguageText';
import {images} from '@/core/theme/images';

/** What a directory shows without rows. */
export const noCompanies = (title: string) => ({
  image: images.blankContents.noUsers,
  ...Common.composeNotFoundText(Common.parseCurrentLanguageContent(title), LanguageText.dynamic.kAppearSoonMsg),
});

/** Writing so many takes longer than the usual spinner shows. */
const MANY = 1000;
export const refreshTime = ({length}: readonly unknown[]) => (length > MANY ? 5000 : undefined);
