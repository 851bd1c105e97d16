/*
 * Joins the shared desk to badges that are drawn as components. The desk calls makeBadge, and
 * while the hook offers a drawing, that is rendered as the desk's child and answers through
 * onDrawn.
 */
import {useAppSelector} from '@/state/hooks';
import {BadgeDrawing} from './components/BadgeDrawing';
import {KioskDesk} from './components/KioskDesk';
import {handleEditAttendee} from './handleEditAttendee';
import {useDrawnBadge} from './useDrawnBadge';

const ATTENDEES_EVERY = 15_000;

/** The badge desk of events whose badges the device draws itself. */
export function KioskScan() {
  const {drawing, makeBadge} = useDrawnBadge();
  // Without a passcode everybody could change everybody.
  const canEdit = useAppSelector(({appOther: {kiosksettings}}) =>
    Boolean(kiosksettings?.passcode && kiosksettings.allow_edit_profile),
  );
  // This comes from the printer settings in the app's own settings, not from the event's kiosk
  // settings.
  const isAutomatic = useAppSelector(state => state.appSettings.printerSettings.autoprint);
  // The drawing's id is its key, so each new drawing mounts afresh instead of reusing the previous
  // one's state.
  return (
    <KioskDesk
      makeBadge={makeBadge}
      isAutomatic={isAutomatic}
      attendeesEvery={ATTENDEES_EVERY}
      canEdit={canEdit}
      canEditBadge={canEdit}
      edit={handleEditAttendee}
    >
      {drawing && <BadgeDrawing key={drawing.id} badgeData={drawing.badgeData} onDrawn={drawing.onDrawn} />}
    </KioskDesk>
  );
}
