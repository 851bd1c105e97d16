/*
 * Renders one input per field of an entry and leaves the answers to the caller: each goes up with
 * its field, and the new value comes back through fields. The header's action saves, since the
 * page has no button of its own. While isSaving is true the header is busy and the scroll view
 * takes no touches.
 */
import {StyleSheet, View} from 'react-native';

import {type FormFieldRecord, type FormFieldValue} from '@/core/records/formRecords';
import {CommonStyles} from '@/core/theme/CommonStyles';
import {SKMargin} from '@/core/theme/sizes';
import {BackgroundColor} from '@/core/theme/SKColors';
import {fieldKey} from '@/state/forms/fieldKey';
import {kindOf} from '@/ui/form/fieldKind';
import {SectionLabel} from '@/ui/form/SectionLabel';
import {useActionHeader} from '@/ui/header/useActionHeader';
import {SKKeyboardAwareScrollView} from '@/ui/input/SKKeyboardAwareScrollView';
import {entryKinds} from '../profileKinds';

type EntryEditorProps = {
  title: string;
  action: string;
  fields: readonly FormFieldRecord[];
  /** Another one empties the inputs. */
  round: number;
  isSaving: boolean;
  onAnswer: (field: FormFieldRecord, value: FormFieldValue) => void;
  onSave: () => void;
};

/** A product, deal or coupon to fill in. */
export function EntryEditor({title, action, fields, round, isSaving, onAnswer, onSave}: EntryEditorProps) {
  useActionHeader({text: title, action, isBusy: isSaving, onPress: onSave});
  return (
    <SKKeyboardAwareScrollView
      keyboardDismissMode="on-drag"
      pointerEvents={isSaving ? 'none' : 'auto'}
      style={[CommonStyles.flexOne, BackgroundColor()]}
      contentContainerStyle={[CommonStyles.narrow, styles.content]}
    >
      {fields.map(field => {
        // A kind without an Input leaves just the label. The key below joins round and the field's
        // key, so going from round 1 to 2 remounts each input and drops what it held itself.
        const {Input} = kindOf(entryKinds, field);
        return (
          <View key={`${round} ${fieldKey(field)}`}>
            <SectionLabel item={field} style={CommonStyles.marginBottom8} />
            {Input && <Input item={field} onAnswer={value => onAnswer(field, value)} />}
          </View>
        );
      })}
    </SKKeyboardAwareScrollView>
  );
}

const styles = StyleSheet.create({content: {padding: SKMargin.m16, gap: SKMargin.m16}});
