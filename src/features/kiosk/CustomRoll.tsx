/*
 * Edits the custom roll record that lies in the store's printer settings. The screen reads that
 * record, shows the kinds of rolls as radio buttons, the sizes that suit the chosen kind as text
 * fields and the unit as a picker. Each tap or keystroke goes through one helper to the store, so
 * there is no draft here and no step for saving. A table decides which sizes are offered, so a new
 * size needs a row there and no new markup.
 */
import {StyleSheet, View} from 'react-native';

import {type CustomRollRecord} from '@/core/records/deviceRecords';
import {CommonStyles} from '@/core/theme/CommonStyles';
import {SKMargin} from '@/core/theme/sizes';
import {BackgroundColor, SKColors} from '@/core/theme/SKColors';
import {setPrinterSettings} from '@/state/appSettings/appSettingsSlice';
import {useAppDispatch, useAppSelector} from '@/state/hooks';
import {SKKeyboardAwareScrollView} from '@/ui/input/SKKeyboardAwareScrollView';
import {SKTextInput} from '@/ui/input/SKTextInput';
import {PickerField} from '@/ui/pickers/PickerField';
import {AppCheckbox} from '@/ui/text/AppCheckbox';
import {PrinterConstants} from './PrinterConstants';

type Kind = CustomRollRecord['rolltype'];
/**
 * Leaves out the two members that are chosen from a list, so a row of the table can only name a
 * member that is edited as text.
 */
type Size = Exclude<keyof CustomRollRecord, 'rolltype' | 'unit'>;

/** The last column names the kinds of rolls that have such a size; without it all do. */
const sizes: [title: string, placeholder: string, member: Size, kinds?: Kind[]][] = [
  ['Tape Width', '2', 'tapewidth'],
  ['Tape Length', '2', 'tapelength', ['DieCut', 'MarkRoll']],
  ['Margin Top', '0', 'top'],
  ['Margin Left', '0', 'left'],
  ['Margin Bottom', '0', 'bottom'],
  ['Margin Right', '0', 'right'],
  ['Mark Vertical Offset', '0', 'markverticaloffset', ['MarkRoll']],
  ['Mark Length', '0.4', 'marklength', ['MarkRoll']],
  ['Gap Length', '0.28', 'gaplength', ['DieCut']],
];

const units = PrinterConstants.CustomRollUnit;

/** Describes the labels of printers that don't know their rolls by name. */
export function CustomRoll() {
  const dispatch = useAppDispatch();
  const roll = useAppSelector(state => state.appSettings.printerSettings.customroll);
  // The current record is spread first and the changes over it, so the members that were not
  // touched go along with every dispatch. Sizes arrive as the typed text and are not parsed here.
  const change = (changes: Partial<CustomRollRecord>) =>
    dispatch(setPrinterSettings({customroll: {...roll, ...changes}}));
  const panel = [CommonStyles.borderRadiusStandard, styles.panel, BackgroundColor()];
  // With 'Roll' five sizes remain after the filter, the width and four margins. 'DieCut' adds tape
  // length and gap length, 'MarkRoll' adds tape length and both mark sizes. Hidden sizes keep
  // their stored values, as nothing here clears them.
  return (
    <SKKeyboardAwareScrollView
      style={BackgroundColor(SKColors.grey50)}
      contentContainerStyle={[CommonStyles.narrow, styles.content]}
    >
      <View style={panel}>
        {PrinterConstants.CustomRolls.map(rolltype => (
          <AppCheckbox
            key={rolltype}
            isRadioButton
            text={rolltype}
            selected={rolltype === roll.rolltype}
            onPress={() => change({rolltype})}
          />
        ))}
      </View>
      <View style={panel}>
        {sizes
          .filter(([, , , kinds]) => !kinds || kinds.includes(roll.rolltype))
          .map(([title, placeholder, member]) => (
            <SKTextInput
              key={member}
              title={title}
              placeholder={placeholder}
              keyboardType="decimal-pad"
              value={`${roll[member]}`}
              onChangeText={text => change({[member]: text})}
            />
          ))}
        <PickerField
          title="Unit"
          listTitle="Select Unit"
          placeholder="inch"
          entries={units}
          selected={units.findIndex(unit => unit === roll.unit)}
          onChoose={place => change({unit: units[place]})}
        />
      </View>
    </SKKeyboardAwareScrollView>
  );
}

const styles = StyleSheet.create({
  content: {padding: SKMargin.m16, gap: SKMargin.m12},
  panel: {padding: SKMargin.m16, gap: SKMargin.m12},
});
