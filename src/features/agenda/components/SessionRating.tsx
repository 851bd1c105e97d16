/*
 * Shows a rating form in a sheet and sends the answers for a session or a meeting. The questions
 * are read from the form's JSON into a draft held by useDraft. Answers change that draft, and
 * sending turns it back into JSON and picks the operation by type. One completeness check serves
 * both the submit button and the send function, so the two can't disagree.
 */
import {StyleSheet, useWindowDimensions, View} from 'react-native';
import {initialWindowMetrics} from 'react-native-safe-area-context';

import {Common} from '@/core/common/Common';
import {parseJson} from '@/core/common/parseJson';
import {LanguageText} from '@/core/language/LanguageText';
import {type SessionRecord} from '@/core/records/contentRecords';
import {type FormFieldRecord, type RatingFormRecord} from '@/core/records/formRecords';
import {type MeetingRecord} from '@/core/records/userRecords';
import {CommonStyles} from '@/core/theme/CommonStyles';
import {SKFontSize, SKMargin} from '@/core/theme/sizes';
import {BackgroundColor, BorderColor, SKColors} from '@/core/theme/SKColors';
import {SKButton} from '@/core/ui/SKButton';
import {SKTextLabel} from '@/core/ui/SKTextLabel';
import {SKToastMsg} from '@/core/ui/SKToastMsg';
import {useDraft} from '@/state/appDrafts/useDraft';
import {showNoAnswer} from '@/state/operations/showError';
import {submitMeetingRating, submitSessionRating} from '@/state/operations/surveyOperations';
import {Questions} from '@/ui/form/Questions';
import {SKKeyboardAwareScrollView} from '@/ui/input/SKKeyboardAwareScrollView';
import {Sheet} from '@/ui/popups/Sheet';

type SessionRatingProps = {
  ratingForm: RatingFormRecord;
  /**
   * Called after a successful send and not on failure. Skipping goes through onClose instead.
   */
  onSubmit: () => void;
  onClose: () => void;
} & (
  | {type?: 'session'; session: SessionRecord; meeting?: undefined}
  /** A table meeting is a session, a personal one has a record of its own. */
  | {type: 'meeting'; session?: SessionRecord; meeting?: Pick<MeetingRecord, 'id'>}
);

/** Above the sheet, and around its questions. */
const ROOM_ABOVE = 100;
/**
 * An estimate of what the heading, the buttons and their padding take up, not a measured height.
 * It needs to grow if those parts do.
 */
const ROOM_AROUND = 300;

/** At least one answer, and one to everything that asks for it. */
function isComplete(questions: FormFieldRecord[]): boolean {
  const isAnswered = ({value}: FormFieldRecord) => Common.isHavingContent(value);
  // With a required question answered and an optional one empty, the form is complete. With the
  // optional one alone answered it isn't. A form without questions is never complete, because
  // some() is false for an empty list.
  return questions.some(isAnswered) && questions.every(question => !question.required || isAnswered(question));
}

/** The sheet in which the user rates a session or a meeting. */
export function SessionRating({ratingForm, onSubmit, onClose, type = 'session', session, meeting}: SessionRatingProps) {
  const {height} = useWindowDimensions();
  // The draft's id joins the type and the record's id, so "session 12" and "meeting 12" stay
  // apart. A meeting's own id goes before the session's.
  const {
    content: {questions},
    isSending,
    change,
    send: sendDraft,
  } = useDraft({
    kind: 'rating',
    id: `${type} ${meeting?.id ?? session?.sessionid}`,
    // JSON that yields null or undefined gives an empty list, which leaves the submit button
    // disabled. Active fields are prepared for an answer. Inactive ones stay in the list
    // unchanged, so they aren't drawn below but do go into the response.
    start: () => ({
      questions: (parseJson<FormFieldRecord[]>(ratingForm.formjson) ?? []).map(field =>
        field.isactive ? Common.withAnswer(field) : field,
      ),
    }),
  });
  const texts = LanguageText.dynamic;
  const isMeeting = type === 'meeting';
  const room = height - ROOM_ABOVE;

  // The result has three cases. Null ends quietly, with neither a message nor onSubmit. Another
  // falsy value shows an error and leaves the parent untold, so the answers stay on screen. A
  // truthy one calls onSubmit and then thanks the user.
  const send = async () => {
    if (!isComplete(questions)) return;
    const response = JSON.stringify(questions);
    const {formid} = ratingForm;
    // The second argument passed by sendDraft is reduced to a flag that tells the operation
    // whether there was a former one. A meeting may lack either id, so both are passed on. A
    // session rating without a session gives false and submits nothing.
    const isDone = await sendDraft(response, async (_response, former) =>
      isMeeting
        ? submitMeetingRating(formid, response, session?.sessionid, meeting?.id, !!former)
        : session !== undefined && submitSessionRating(session.sessionid, formid, response, !!former),
    );
    if (isDone === null) return undefined;
    if (!isDone) return showNoAnswer();
    onSubmit();
    return SKToastMsg.showToast({title: `${texts.kThankYou}\n ${texts.kRatingSuccess}`, type: 'success'});
  };

  // The questions scroll within what the sheet leaves them. A window 800 high with a bottom inset
  // of 34 gives a room of 700 and 700 - 300 - 34 = 366 for the questions. At 500 the sum would be
  // 66, so the minimum of 120 applies. Missing window metrics count as an inset of 0.
  return (
    <Sheet style={{maxHeight: room}}>
      <View style={styles.heading}>
        <SKTextLabel
          text={isMeeting ? texts.kHowWasTheMeeting : texts.kHowWasTheSession}
          fontType="medium"
          fontSize={SKFontSize.size24}
          textAlign="center"
          accessibilityRole="header"
        />
        <SKTextLabel
          text={isMeeting ? texts.kRateMeetingSubtitle : texts.kRateSessionSubtitle}
          fontSize={SKFontSize.size14}
          textAlign="center"
          color={SKColors.grey400}
        />
      </View>
      <SKKeyboardAwareScrollView
        bounces={false}
        keyboardDismissMode="on-drag"
        keyboardShouldPersistTaps="handled"
        style={{maxHeight: Math.max(120, room - ROOM_AROUND - (initialWindowMetrics?.insets.bottom ?? 0))}}
        contentContainerStyle={styles.questions}
      >
        {questions.map(
          question =>
            question.isactive && (
              <Questions
                key={question.id ?? question.name}
                item={question}
                onAnswer={value => change(held => ({questions: Common.setAnswer(held.questions, question, value)}))}
                style={[
                  CommonStyles.noFlex,
                  CommonStyles.paddingAverage,
                  !question.key?.includes('rating') && [
                    CommonStyles.borderRadiusStandard,
                    BackgroundColor(SKColors.grey50),
                  ],
                ]}
              />
            ),
        )}
      </SKKeyboardAwareScrollView>
      <View style={[styles.bar, BorderColor(SKColors.grey100)]}>
        <SKButton
          text={texts.kSubmitText}
          disabled={!isComplete(questions)}
          showLoader={isSending}
          onPress={() => void send()}
        />
        <SKButton type="text" text={texts.kSkip} onPress={onClose} />
      </View>
    </Sheet>
  );
}

const styles = StyleSheet.create({
  heading: {gap: SKMargin.m8, padding: SKMargin.m24, paddingBottom: SKMargin.m16},
  questions: {gap: SKMargin.m12, paddingHorizontal: SKMargin.m16, paddingBottom: SKMargin.m16},
  bar: {borderTopWidth: 1, paddingTop: SKMargin.m12, paddingHorizontal: SKMargin.m16},
});
