/*
 * Offers one switch for fast check-in at sessions, kept in the app's settings. The access mode for
 * session check-ins decides whether the switch appears and how it is worded.
 */
import {LanguageText} from '@/core/language/LanguageText';
import {selCheckinAccessMode} from '@/state/appEvent/appEventSelectors';
import {setSettingsSessionCheckin} from '@/state/appSettings/appSettingsSlice';
import {useAppDispatch, useAppSelector} from '@/state/hooks';
import {SwitchRow} from './SwitchRow';

/** Whether a session's door shows the scanner alone, which is faster. */
export function SessionCheckinSettings() {
  const dispatch = useAppDispatch();
  const fastcheckin = useAppSelector(state => state.appSettings.sessionCheckin.fastcheckin);
  const accessMode = useAppSelector(state => selCheckinAccessMode(state, {prefix: 'sessioncheckins'}));
  // Has to stay below the hooks, which must run in the same order on every render.
  if (accessMode === 'none') return null;

  const texts = LanguageText.dynamic;
  // Only pure check-out access gets the check-out texts; any other mode that reaches this line
  // gets those for check-in.
  const isForCheckout = accessMode === 'checkout';
  return (
    <SwitchRow
      title={isForCheckout ? texts.kSpeedupSessionCheckout : texts.kSpeedupSessionCheckin}
      note={isForCheckout ? texts.kSpeedupSessionCheckoutDesc : texts.kSpeedupSessionCheckinDesc}
      value={fastcheckin}
      onPress={() => dispatch(setSettingsSessionCheckin({fastcheckin: !fastcheckin}))}
    />
  );
}
