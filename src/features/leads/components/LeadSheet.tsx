/*
 * Draws the sheet on which a lead is qualified: who it is, the score, the other questions and the
 * button that finishes. Answers are not held here. An input reports to onAnswer, and the new value
 * has to return through form. On finishing, the form and the score shown are turned into JSON for
 * onDone, and the inputs stay locked until its promise settles.
 */
import {type ReactNode, useContext, useState} from 'react';
import {StyleSheet, View} from 'react-native';
import {SafeAreaView} from 'react-native-safe-area-context';

import {Common} from '@/core/common/Common';
import {LanguageText} from '@/core/language/LanguageText';
import {type FormFieldRecord, type FormFieldValue} from '@/core/records/formRecords';
import {CommonStyles} from '@/core/theme/CommonStyles';
import {images} from '@/core/theme/images';
import {SKFontSize, SKMargin} from '@/core/theme/sizes';
import {BackgroundColor, SKColors} from '@/core/theme/SKColors';
import {ThemeContext} from '@/core/theme/ThemeContext';
import {AppImage} from '@/core/ui/AppImage';
import {SKButton} from '@/core/ui/SKButton';
import {SKTextLabel} from '@/core/ui/SKTextLabel';
import {useOneAtATime} from '@/core/ui/useOneAtATime';
import {fieldKey} from '@/state/forms/fieldKey';
import {type FieldInputProps, type FieldKinds, kindOf} from '@/ui/form/fieldKind';
import {commonKinds} from '@/ui/form/fieldKinds';
import {isFixed} from '@/ui/form/formFaults';
import {SectionLabel} from '@/ui/form/SectionLabel';
import {SKKeyboardAwareScrollView} from '@/ui/input/SKKeyboardAwareScrollView';
import {openMedia} from '@/ui/media/openMedia';
import {isScore, scoreOf} from '../leadAnswers';
import {AudioAnswers} from './AudioAnswers';
import {LeadScore} from './LeadScore';

type LeadSheetProps = {
  form: FormFieldRecord[];
  /**
   * Serves the score and the other questions alike. Unless the caller puts the value into form,
   * the input keeps showing the old one.
   */
  onAnswer: (field: FormFieldRecord, value: FormFieldValue) => void;
  /** Who the lead is. */
  head: ReactNode;
  /** The stored picture of a card. */
  businesscard?: string | null;
  /** Gets the answers as JSON text, or nothing where no questions are asked. */
  onDone: (answers: string | undefined) => Promise<void>;
};

/** The kinds of questions about a lead. */
const leadKinds: FieldKinds<FieldInputProps> = {...commonKinds, file: {Input: AudioAnswers}};

/** Qualifies a lead: its score, and what the event asks. */
export function LeadSheet({form, onAnswer, head, businesscard, onDone}: LeadSheetProps) {
  const {isDarkMode} = useContext(ThemeContext);
  const scoreField = scoreOf(form);
  // An empty value falls back to the first option, so some score is selected from the start: with
  // options "a" and "b" and no value, "a" is shown. Without options it is an empty text.
  const score = scoreField?.value || (scoreField?.options?.[0]?.value ?? '');
  // What is added while the answers are being saved would get lost, so the fields are locked until then.
  const {isRunning, runAlone} = useOneAtATime();
  const {kViewBusinessCard, KQualifyLeads, kDoneText} = LanguageText.dynamic;

  const finish = async () => {
    // The score is written in here because a preselected one never went through onAnswer. Without
    // this step an untouched sheet would show a score that is not among the answers saved.
    const answers = scoreField ? Common.setAnswer(form, scoreField, score) : form;
    // An empty form gives undefined instead of the text "[]", which lets the receiver tell that
    // nothing was asked. Waiting for onDone keeps the run open, and with it the lock on the
    // fields.
    await onDone(answers.length ? JSON.stringify(answers) : undefined);
  };
  // The score has its own place above, so it is taken out here to keep it from being asked twice.
  const questions = form.filter(field => !isScore(field));
  // Worked out once, when the sheet is first drawn, and kept from then on. Were it derived anew
  // from each form, a question could change between fixed and open while it is being answered.
  const [fixed] = useState(() => new Set(questions.filter(isFixed).map(fieldKey)));

  // The button stands outside the scroll view, so it stays in reach however long the form is. With
  // taps set to "handled", a control can be pressed while the keyboard is up without a first tap
  // just to close it.
  return (
    <SafeAreaView edges={['bottom']} style={CommonStyles.flexOne}>
      <SKKeyboardAwareScrollView style={CommonStyles.flexOne} keyboardShouldPersistTaps="handled">
        <View style={BackgroundColor()}>
          <AppImage
            source={images.profileBackground}
            isAsset
            isStatic
            resizeMode="cover"
            style={[StyleSheet.absoluteFill, isDarkMode && styles.faint]}
          />
          <View style={[CommonStyles.narrow, CommonStyles.paddingStandard]}>
            {head}
            {businesscard ? (
              <SKButton
                type="secondary"
                text={kViewBusinessCard}
                onPress={() => openMedia([businesscard])}
                style={CommonStyles.marginTopStandard}
              />
            ) : null}
            {scoreField && (
              <LeadScore
                field={scoreField}
                selected={score}
                onSelect={isRunning ? undefined : value => onAnswer(scoreField, value)}
              />
            )}
          </View>
        </View>
        {questions.length > 0 && (
          <View style={[CommonStyles.narrow, styles.questions]}>
            <SKTextLabel
              text={KQualifyLeads}
              fontType="bold"
              fontSize={SKFontSize.size14}
              color={SKColors.grey400}
              accessibilityRole="header"
            />
            {questions.map((item, place) => {
              // A kind without an Input still gets its label, so a question may consist of a
              // heading alone.
              const {Input} = kindOf(leadKinds, item);
              // The item is copied for the lock, so the form's own field stays as it is; onAnswer
              // gets that original field and not the locked copy. Position serves as the key for a
              // field without an id.
              return (
                <View key={item.id ?? place}>
                  <SectionLabel item={item} style={CommonStyles.marginTop8} />
                  {Input && (
                    <Input
                      item={{...item, isreadonly: isRunning || fixed.has(fieldKey(item))}}
                      onAnswer={value => onAnswer(item, value)}
                    />
                  )}
                </View>
              );
            })}
          </View>
        )}
      </SKKeyboardAwareScrollView>
      <View style={[CommonStyles.narrow, CommonStyles.paddingHorizontal12]}>
        <SKButton
          text={kDoneText}
          showLoader={isRunning}
          onPress={() => void runAlone(finish)}
          style={CommonStyles.marginVertical12}
        />
      </View>
    </SafeAreaView>
  );
}

/**
 * Fades the background picture in dark mode so that the theme's background shows through.
 */
const styles = StyleSheet.create({
  faint: {opacity: 0.15},
  questions: {padding: SKMargin.m16, gap: SKMargin.m20},
});
