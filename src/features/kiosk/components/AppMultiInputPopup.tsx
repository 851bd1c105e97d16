/*
 * Asks a set of questions in a sheet and hands back the answers once nothing required is missing.
 * The component holds its own copy of the fields; each answer passes through
 * `Common.answerQuestion`, and what is visible is worked out anew from the result. Sending checks
 * the visible questions, gives the whole list to `onPress` and then closes the sheet, whereas
 * cancelling closes it without a call.
 */
import {useRef, useState} from 'react';
import {StyleSheet, useWindowDimensions, View} from 'react-native';

import {Common} from '@/core/common/Common';
import {LanguageText} from '@/core/language/LanguageText';
import {type FormFieldRecord} from '@/core/records/formRecords';
import {CommonStyles} from '@/core/theme/CommonStyles';
import {SKFontSize, SKMargin} from '@/core/theme/sizes';
import {BorderColor, SKColors} from '@/core/theme/SKColors';
import {ScreenOverlayManager} from '@/core/ui/ScreenOverlayManager';
import {SKButton} from '@/core/ui/SKButton';
import {SKTextLabel} from '@/core/ui/SKTextLabel';
import {questionKinds} from '@/ui/form/fieldKinds';
import {findMissing} from '@/ui/form/formFaults';
import {Questions} from '@/ui/form/Questions';
import {SKKeyboardAwareScrollView} from '@/ui/input/SKKeyboardAwareScrollView';
import {Sheet} from '@/ui/popups/Sheet';
import {strangersTyping} from '../strangersTyping';

export type MultiInputOptions = {
  title?: string;
  btnText: string;
  fields: FormFieldRecord[];
  /** Gets the answered fields; those that no choice reveals are empty. */
  onPress: (fields: FormFieldRecord[]) => void;
};

/** A sheet with several questions, some of which depend on the answers to others. */
export function AppMultiInputPopup({title, btnText, fields, onPress, modalId}: MultiInputOptions & {modalId?: string}) {
  const {height} = useWindowDimensions();
  // Arranged once, at the first render: `fields` that change while the sheet is open don't replace
  // what has been typed.
  const [held, setHeld] = useState(() => Common.rearrangeFormItemsByDependency(fields));
  // Set by the first failed attempt to send, so nobody sees red frames before that. Afterwards
  // each frame follows its own answer and goes as soon as the question is complete.
  const [isChecked, setChecked] = useState(false);
  // A ref changes at once, while state would still be false for a second tap before the next
  // render.
  const isSent = useRef(false);
  // Section headings stay in `held` and are handed over with the rest; they are only left out of
  // the display and the check.
  const shown = Common.visibleFields(held).filter(({key}) => key !== 'section');

  const submit = () => {
    if (findMissing(shown, questionKinds)) return setChecked(true);
    // A double tap reaches the sheet while it leaves.
    if (isSent.current) return;
    isSent.current = true;
    // An answer given before its question was hidden again must not be sent: a dependent field
    // holding "yes" goes out as ''.
    onPress(held.map(field => (field.dependent ? {...field, value: ''} : field)));
    ScreenOverlayManager.close(modalId);
  };
  return (
    <Sheet style={[styles.sheet, {maxHeight: height * 0.85}]}>
      {title ? (
        <SKTextLabel
          text={title}
          fontType="bold"
          fontSize={SKFontSize.size18}
          textAlign="center"
          numberOfLines={2}
          accessibilityRole="header"
        />
      ) : null}
      <SKKeyboardAwareScrollView style={styles.scroller} contentContainerStyle={styles.fields}>
        {shown.map(field => (
          <View
            key={field.id}
            style={[
              styles.field,
              isChecked && findMissing([field], questionKinds) ? BorderColor(SKColors.red200) : styles.complete,
            ]}
          >
            <Questions
              item={field}
              typing={strangersTyping}
              onAnswer={value => setHeld(now => Common.answerQuestion(now, field, value))}
            />
          </View>
        ))}
      </SKKeyboardAwareScrollView>
      <View style={[CommonStyles.flexRow, styles.buttons]}>
        <SKButton
          type="secondary"
          text={LanguageText.dynamic.kCancel}
          onPress={() => ScreenOverlayManager.close(modalId)}
          style={CommonStyles.flexOne}
        />
        <SKButton text={btnText} onPress={submit} style={CommonStyles.flexOne} />
      </View>
    </Sheet>
  );
}

/**
 * The list shrinks but never grows, so a few questions make a low sheet and many scroll above the
 * buttons. The transparent border keeps the layout still when it turns red.
 */
const styles = StyleSheet.create({
  sheet: {padding: SKMargin.m16, gap: SKMargin.m12},
  scroller: {flexGrow: 0, flexShrink: 1},
  fields: {gap: SKMargin.m8},
  field: {borderWidth: 1, borderRadius: 8, padding: SKMargin.m8},
  complete: {borderColor: 'transparent'},
  buttons: {gap: SKMargin.m12},
});
