import {NotificationService} from '@/app/services/NotificationService';
import {EVENT_CONSTANTS} from '@/core/constants/appConstants';
import {timeZone} from '@/platform/locale';
import {type RootState} from '@/state/store';

/** What the back end learns of the device whenever it is asked for the event's state. */
export function deviceReport({appSettings}: RootState) {
  return {
    language: appSettings.currentLanguage,
    timezone: timeZone(),
    notification: NotificationService.pushOpted,
    location: EVENT_CONSTANTS.currentLocation,
  };
}
