import {LanguageText} from '@/core/language/LanguageText';
import {ScreenOverlayManager} from '@/core/ui/ScreenOverlayManager';
import {AttendeeModal, type CheckinPopupRequest} from './components/AttendeeModal';

/** Shows one attendee's check-ins in a sheet. `onClose` runs once, whatever took the sheet away. */
export function showCheckinPopup(request: CheckinPopupRequest, onClose?: () => void): void {
  ScreenOverlayManager.showCustomComponent(AttendeeModal, request, true, {
    justifyContent: 'flex-end',
    label: LanguageText.dynamic.kAttendeeDetails,
    onRemoved: onClose,
  });
}
