import {ScreenOverlayManager} from '@/core/ui/ScreenOverlayManager';
import {AttendeeList} from './AttendeeList';
import {type AttendeeListRequest} from './useAttendeeList';

/** Between the search field and the keyboard, for the first two of those that it finds. */
const ROOM_FOR_FOUND = 160;

/** Lists users in a sheet. Gives its id. */
export function showAttendeeList(request: AttendeeListRequest): string {
  return ScreenOverlayManager.showCustomComponent(AttendeeList, request, true, {
    justifyContent: 'flex-end',
    avoidKeyboard: true,
    keyboardOffset: ROOM_FOR_FOUND,
    label: request.title ?? request.label,
  });
}
