import {EVENT_CONSTANTS} from '@/core/constants/appConstants';
import {SKColors, TextColor} from '@/core/theme/SKColors';

/** The orange of texts on an orange tint. The palette's own are too pale to be read on a light ground. */
export function noticeTextColor() {
  return EVENT_CONSTANTS.isDarkMode ? TextColor(SKColors.orange300) : {color: 'rgb(166, 91, 0)'};
}
