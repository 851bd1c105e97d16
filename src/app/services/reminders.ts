import {Common} from '@/core/common/Common';
import {dayjs} from '@/core/common/dayjs';
import {LanguageText} from '@/core/language/LanguageText';
import {calendar} from '@/platform/calendar';
import type {CalendarEvent, DeviceCalendar} from '@/platform/calendar.types';
import {plannedNotifications} from '@/platform/localNotifications';
import type {LocalNotification} from '@/platform/localNotifications.types';
import {updateReminderList} from '@/state/appSettings/appSettingsSlice';
import {selTableMeetings} from '@/state/appOther/appOtherSelectors';
import {MRVCustomModule} from '@/state/native/MRVCustomModule';
import {currentStay, isCurrentStay} from '@/state/stay';
import {store} from '@/state/store';
import {showPermission} from '@/ui/permissions/showPermission';

/** A table meeting has the id of a session, and a meeting may have the same one. */
export type ReminderKind = 'session' | 'meeting' | 'table';

export type Reminder = {
  kind: ReminderKind;
  id: number;
  title: string;
  /** Unix seconds, like `endDate`. */
  startDate: number;
  endDate: number;
  location?: string;
};
