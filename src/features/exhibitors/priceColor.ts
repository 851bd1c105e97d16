import {EVENT_CONSTANTS} from '@/core/constants/appConstants';
import {SKColors} from '@/core/theme/SKColors';

/** Blue, as pale as a dark ground needs it. */
export const priceColor = () => (EVENT_CONSTANTS.isDarkMode ? SKColors.blue50 : SKColors.blue100);
