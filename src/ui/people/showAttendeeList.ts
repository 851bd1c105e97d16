import {ScreenOverlayManager} from '@/core/ui/ScreenOverlayManager';
import {AttendeeList} from './AttendeeList';
import {type AttendeeListRequest} from './useAttendeeList';

/** Lists users in a sheet. Gives its id. */
export function showAttendeeList(request: AttendeeListRequest): string {
  return ScreenOverlayManager.showCustomComponent(AttendeeList, request, true, {
    justifyContent: 'flex-end',
    label: request.title,
  });
}
