import {useAppSelector} from '@/state/hooks';
import {BadgeDrawing} from './components/BadgeDrawing';
import {KioskDesk} from './components/KioskDesk';
import {useDrawnBadge} from './useDrawnBadge';

const ATTENDEES_EVERY = 15_000;

/** The badge desk of events whose badges the device draws itself. */
export function KioskScan() {
  const {drawing, makeBadge} = useDrawnBadge();
  const isAutomatic = useAppSelector(state => state.appSettings.printerSettings.autoprint);
  return (
    <KioskDesk makeBadge={makeBadge} isAutomatic={isAutomatic} attendeesEvery={ATTENDEES_EVERY}>
      {drawing && <BadgeDrawing key={drawing.id} data={drawing.data} onDrawn={drawing.onDrawn} />}
    </KioskDesk>
  );
}
