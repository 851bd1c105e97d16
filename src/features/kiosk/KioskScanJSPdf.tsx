/*
 * Sets up the shared desk with a PDF maker in place of a drawn badge, so it needs no child to
 * render.
 */
import {useAppSelector} from '@/state/hooks';
import {KioskDesk} from './components/KioskDesk';
import {makePdfBadge} from './makePdfBadge';
import {renameAttendee} from './renameAttendee';

const ATTENDEES_EVERY = 120_000;
const AUTOPRINT_AFTER = 2000;

/** The badge desk of events whose badges are made as PDF. */
export function KioskScanJSPdf() {
  // Read from the event's kiosk settings; while those are absent it is false. The same value also
  // decides staysPrinted.
  const isAutomatic = useAppSelector(state => Boolean(state.appOther.kiosksettings?.autoprint));
  return (
    <KioskDesk
      makeBadge={makePdfBadge}
      isAutomatic={isAutomatic}
      autoprintAfter={AUTOPRINT_AFTER}
      isReprintOpen
      canEdit
      canEditBadge={false}
      closeText="kClose"
      staysPrinted={isAutomatic}
      edit={renameAttendee}
      attendeesEvery={ATTENDEES_EVERY}
    />
  );
}
