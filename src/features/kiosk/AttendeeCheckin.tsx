/*
 * Connects the check-in logic to a scanner that offers all attendees, with live counts inside it
 * once there are any. Without permission it draws nothing.
 */
import {useScreenFocus} from '@/core/navigation/useScreenFocus';
import {selAllAttendees} from '@/state/appAttendees/appAttendeesSelectors';
import {DoorScanner} from './components/DoorScanner';
import {LiveCounts} from './components/LiveCounts';
import {useAttendeeCheckin} from './useAttendeeCheckin';
import {useLiveCounts} from './useLiveCounts';

/** Where the staff checks people in to the event and out of it. */
export function AttendeeCheckin() {
  const {isAllowed, scan, isWaiting, openSheet} = useAttendeeCheckin();
  // Called before the early return because hooks must run in every render; the flag is false
  // without focus or permission.
  const counts = useLiveCounts(useScreenFocus() && isAllowed);
  if (!isAllowed) return null;
  return (
    <DoorScanner selectPeople={selAllAttendees} onScan={scan} isWaiting={isWaiting} onChoose={id => void openSheet(id)}>
      {counts && <LiveCounts {...counts} />}
    </DoorScanner>
  );
}
