/*
 * Shows a survey one page at a time: its description on the information page, or a single
 * question, below a row with the back and next buttons and a progress bar. The hook useSurveyForm
 * holds the questions, the current page and the loading of earlier answers; this component draws
 * that state and passes answers and taps back to it. A question appears only when the earlier
 * answers are no longer loading, and a failed load puts a retry in its place. The same layout
 * serves as a card that fills its screen and as a sheet of fixed height.
 */
import {ScrollView, StyleSheet, useWindowDimensions, View} from 'react-native';

import {LanguageText} from '@/core/language/LanguageText';
import {useBackPress} from '@/core/navigation/useBackPress';
import {type FormFieldRecord} from '@/core/records/formRecords';
import {CommonStyles} from '@/core/theme/CommonStyles';
import {SKFontSize, SKMargin} from '@/core/theme/sizes';
import {BackgroundColor, SKColors} from '@/core/theme/SKColors';
import {SKIconType} from '@/core/theme/SKIconType';
import {SKButton} from '@/core/ui/SKButton';
import {SKTextLabel} from '@/core/ui/SKTextLabel';
import {Questions} from '@/ui/form/Questions';
import {SKKeyboardAwareScrollView} from '@/ui/input/SKKeyboardAwareScrollView';
import {ListEmptyComponent} from '@/ui/lists/ListEmptyComponent';
import {NoAnswer} from '@/ui/lists/NoAnswer';
import {INFORMATION, type SurveyFormRequest, useSurveyForm} from '../useSurveyForm';

/**
 * Everything but asModal is passed on unchanged to useSurveyForm.
 */
type SurveyFormProps = SurveyFormRequest & {
  /** It lies over the app as a sheet, which the back key doesn't close. */
  asModal?: boolean;
};

/**
 * Height left free over the sheet: in a window 800 high the sheet is 650 high.
 */
const ROOM_ABOVE = 150;

/** Asks the questions of a survey or a quiz one after another. */
export function SurveyForm({asModal = false, ...request}: SurveyFormProps) {
  const {height} = useWindowDimensions();
  const {survey} = request;
  const form = useSurveyForm(request);
  const {questions, page, isLastPage, earlier, canGoBack} = form;
  const texts = LanguageText.dynamic;
  // The back key turns to the previous page while there is one. On the first page a sheet still
  // reports the key as handled, though nothing happens, and a card reports false, so the key keeps
  // its usual effect.
  useBackPress(() => {
    if (canGoBack) form.back();
    return canGoBack || asModal;
  });

  // Undefined on the information page too, so the next check looks at the page as well and shows
  // the empty notice only when a question is really missing. The hooks stand above that early
  // return because React needs them in the same order on each render.
  const question: FormFieldRecord | undefined = questions[page];
  if (!question && page !== INFORMATION) return <ListEmptyComponent title={texts.kSurveyNotFoundText} />;
  // The last page is checked first, so it has the submit label whatever page it is.
  const [label, icon] = isLastPage
    ? [texts.kSubmitText, SKIconType.tickCircle]
    : [page === INFORMATION ? texts.kStart : texts.kNextText, SKIconType.chevronRight];
  // Pages count from 0 and the text from 1: page 0 of 5 questions reads 1/5.
  const position =
    page === INFORMATION ? texts.kInformationText : `${texts.kQuestion.toUpperCase()}  ${page + 1}/${questions.length}`;

  // With 5 questions, page 0 fills 20% of the bar and page 4 all of it; the fallback to 1 avoids a
  // division by zero. During a page turn the wrapper swallows taps on the next button, so a quick
  // second tap doesn't skip a page, and the button keeps its look. It is disabled while earlier
  // answers are loading or have failed, so nothing is sent over them. The question's id as key
  // mounts a new scroll view for each question, which therefore starts at its top.
  return (
    <View
      style={[
        CommonStyles.narrow,
        CommonStyles.paddingStandard,
        BackgroundColor(),
        asModal ? [styles.sheet, {height: height - ROOM_ABOVE}] : [CommonStyles.flexOne, styles.card],
      ]}
    >
      {asModal && (
        <SKTextLabel
          text={survey.formname}
          shouldParse
          fontType="medium"
          fontSize={SKFontSize.size20}
          accessibilityRole="header"
          style={CommonStyles.marginBottom12}
        />
      )}
      <View style={[CommonStyles.row, styles.row]}>
        <SKButton
          type="secondary"
          icon={SKIconType.chevronLeft}
          accessibilityLabel={texts.kPreviousText}
          disabled={!canGoBack}
          onPress={form.back}
          style={[CommonStyles.noHeightConstraint, styles.back, BackgroundColor(SKColors.grey50)]}
        />
        <SKTextLabel
          text={position}
          fontType="bold"
          fontSize={SKFontSize.size14}
          color={SKColors.grey300}
          textAlign="center"
          numberOfLines={1}
          accessibilityLiveRegion="polite"
          style={CommonStyles.flexOne}
        />
        <View pointerEvents={form.isTurning ? 'none' : 'auto'}>
          <SKButton
            text={label}
            icon={icon}
            iconPosition="suffix"
            iconSize={SKFontSize.size14}
            disabled={earlier.isLoading || earlier.hasFailed}
            onPress={form.next}
            style={[CommonStyles.noHeightConstraint, styles.next, isLastPage && BackgroundColor(SKColors.green300)]}
          />
        </View>
      </View>
      <View
        style={[
          styles.progress,
          BackgroundColor(SKColors.theme),
          {width: `${(100 / (questions.length || 1)) * (page + 1)}%`},
        ]}
      />
      {earlier.hasFailed ? (
        <NoAnswer onRetry={() => void earlier.ask()} />
      ) : question ? (
        !earlier.isLoading && (
          // A question can be longer than the screen.
          <SKKeyboardAwareScrollView
            key={question.id}
            showsVerticalScrollIndicator
            persistentScrollbar
            style={styles.scroller}
            contentContainerStyle={styles.question}
          >
            <Questions
              item={question}
              autoFocus
              onAnswer={value => form.answer(question, value)}
              onUserInputCompletion={form.advance}
            />
          </SKKeyboardAwareScrollView>
        )
      ) : (
        <ScrollView showsVerticalScrollIndicator={false}>
          <SKTextLabel text={survey.description} shouldParse fontSize={SKFontSize.size14} color={SKColors.grey500} />
        </ScrollView>
      )}
    </View>
  );
}

/**
 * The negative margin of the scroller and the padding of the question cancel each other out.
 * Change them together, or the question no longer lines up with the rest of the card.
 */
const styles = StyleSheet.create({
  sheet: {borderTopLeftRadius: 8, borderTopRightRadius: 8},
  card: {borderRadius: 8},
  row: {gap: SKMargin.m8},
  back: {paddingHorizontal: SKMargin.m16, paddingVertical: SKMargin.m12},
  next: {paddingHorizontal: SKMargin.m16, paddingVertical: SKMargin.m12},
  // Its bar stands at the edge of the card.
  scroller: {marginHorizontal: -SKMargin.m16},
  question: {paddingHorizontal: SKMargin.m16, paddingBottom: SKMargin.m4},
  progress: {height: 4, borderRadius: 12, marginVertical: SKMargin.m24},
});
