/*
 * Lets the staff choose between no automatic action, check-in and check-out, and keeps the choice
 * in the app's settings, from which the picker also takes its selection.
 */
import {LanguageText} from '@/core/language/LanguageText';
import {SKTextLabel} from '@/core/ui/SKTextLabel';
import {selCheckinAccessMode} from '@/state/appEvent/appEventSelectors';
import {setSettingsAttendeeCheckin} from '@/state/appSettings/appSettingsSlice';
import {useAppDispatch, useAppSelector} from '@/state/hooks';
import {PickerField} from '@/ui/pickers/PickerField';

/**
 * The order must match the picker's `entries`, since only places are exchanged: choosing place 1
 * stores 'checkin', and a stored `undefined` selects place 0, the disabled entry.
 */
const types = [undefined, 'checkin', 'checkout'] as const;

/** Whether a scan at the event's door acts at once. Only who may do both has the choice. */
export function AttendeeCheckinSettings() {
  const dispatch = useAppDispatch();
  const type = useAppSelector(state => state.appSettings.attendeeCheckin.type);
  const accessMode = useAppSelector(state => selCheckinAccessMode(state, {prefix: 'manageattendees'}));
  // Stays below the hooks, which have to run in the same order at each render.
  if (accessMode !== 'all') return null;

  const {kEnableCheckinOrCheckout, kDisabled, kCheckin, kCheckout} = LanguageText.dynamic;
  return (
    <>
      <SKTextLabel text={kEnableCheckinOrCheckout} />
      <PickerField
        accessibilityLabel={kEnableCheckinOrCheckout}
        entries={[kDisabled, kCheckin, kCheckout]}
        selected={types.indexOf(type)}
        onChoose={place => dispatch(setSettingsAttendeeCheckin({type: types[place]}))}
      />
    </>
  );
}
