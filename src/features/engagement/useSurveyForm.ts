import {useEffect, useEffectEvent, useRef, useState} from 'react';

import {Common} from '@/core/common/Common';
import {parseJson} from '@/core/common/parseJson';
import {EventNames} from '@/core/events/EventNames';
import {Events} from '@/core/events/Events';
import {useAnswer} from '@/core/http/useAnswer';
import {LanguageText} from '@/core/language/LanguageText';
import {type SurveyRecord} from '@/core/records/contentRecords';
import {type FormFieldRecord, type FormFieldValue} from '@/core/records/formRecords';
import {currentStay, isCurrentStay} from '@/core/stay';
import {Hud} from '@/core/ui/Hud';
import {LayoutAnimationUtil} from '@/core/ui/LayoutAnimationUtil';
import {SKToastMsg, type ToastRecord} from '@/core/ui/SKToastMsg';
import {useDraft} from '@/state/appDrafts/useDraft';
import {selSurveyById} from '@/state/appOther/appOtherSelectors';
import {markSurveyTaken} from '@/state/appOther/appOtherSlice';
import {mergeAnswers} from '@/state/forms/ownChanges';
import {useAppDispatch, useAppSelector} from '@/state/hooks';
import {showError, showNoAnswer} from '@/state/operations/showError';
import {fetchSurveyResponse, submitSurvey} from '@/state/operations/surveyOperations';
import {questionKinds} from '@/ui/form/fieldKinds';
import {needsAnswer} from '@/ui/form/formFaults';

export type SurveyFormRequest = {
  survey: SurveyRecord;
  type: 'survey' | 'trivia';
  /** The survey is done: sent from here, meanwhile from another device, or withdrawn by the organisers. */
  onSubmit: () => void;
};

type SurveyDraft = {
  answers: Answers;
  /** Where the last answer was given. */
  page?: number;
};
type Answers = Record<string, FormFieldValue | undefined>;

const answersIn = (responses: string | undefined) => parseJson<FormFieldRecord[]>(responses) ?? [];
const byQuestion = (answers: FormFieldRecord[]): Answers =>
  Object.fromEntries(answers.map(({id = '', value}) => [id, value]));

const withAnswers = (items: FormFieldRecord[], answers: Answers) =>
  Common.rearrangeFormItemsByDependency(items.map(item => ({...item, value: answers[item.id ?? ''] ?? item.value})));

/** The page before the first question, with what the survey says about itself. */
export const INFORMATION = -1;

/** A second tap in this time was meant for the page before. */
const TURN_MS = 200;
/** Likewise "Next" after an answer that has turned the page by itself: the finger was already on its way. */
const ADVANCE_MS = 1000;

/** A survey page by page: an opening text, then the questions that its answers leave visible. */
export function useSurveyForm({survey, type, onSubmit}: SurveyFormRequest) {
  const {formid, formnumber = 1, formjson, allowedit, surveytaken} = survey;
  const dispatch = useAppDispatch();
  const firstPage = survey.description ? INFORMATION : 0;
  const {
    content: draft,
    change,
    send,
  } = useDraft({
    kind: 'survey',
    id: `${formid} ${formnumber}`,
    start: (): SurveyDraft => ({answers: {}}),
  });
  const [items, setItems] = useState(() => withAnswers(Common.questionsOf(formjson), draft.answers));
  const [page, setPage] = useState(() => Math.min(draft.page ?? firstPage, Common.visibleFields(items).length - 1));
  const [turned, setTurned] = useState(page);
  const turnTime = useRef(TURN_MS);
  const stored = useAppSelector(state => (type === 'survey' ? selSurveyById(state, {id: formid}) : undefined));
  const isDone = useRef(false);
  const questions = Common.visibleFields(items);

  const askEarlier = async (id: number, number: number | string) => {
    const found = await fetchSurveyResponse(id, number);
    return found === null && surveytaken ? undefined : found;
  };
  const earlier = useAnswer(!!allowedit && askEarlier, [formid, formnumber]);
  const [merged, setMerged] = useState(earlier.value);
  if (earlier.value && earlier.value !== merged) {
    setMerged(earlier.value);
    setItems(withAnswers(items, {...byQuestion(answersIn(earlier.value.responses)), ...draft.answers}));
  }

  const end = useEffectEvent((notice: ToastRecord) => {
    if (isDone.current) return;
    isDone.current = true;
    // Nobody is asked about answers that can't be sent any more.
    change(() => ({answers: {}, page: undefined}));
    SKToastMsg.showToast(notice);
    onSubmit();
  });
  const isTakenElsewhere = !allowedit && !!stored?.surveytaken;
  useEffect(() => {
    if (isTakenElsewhere) end({title: LanguageText.dynamic.kSurveyResponded, type: 'success'});
  }, [isTakenElsewhere]);

  const [stay] = useState(currentStay);
  const wasListed = useRef(false);
  const isListed = !!stored;
  useEffect(() => {
    // Whoever leaves the event loses its surveys as well.
    const isWithdrawn = wasListed.current && !isListed && isCurrentStay(stay);
    wasListed.current = isListed;
    if (isWithdrawn) end({title: LanguageText.dynamic.kSurveyNotFoundText, type: 'error'});
  }, [isListed, stay]);

  useEffect(() => {
    const timer = setTimeout(() => setTurned(page), turnTime.current);
    turnTime.current = TURN_MS;
    return () => clearTimeout(timer);
  }, [page]);

  const save = async (answers: string) => {
    Hud.showHud();
    // The user can have changed other answers on another device. Nothing is sent over what is not known.
    const newest = allowedit ? await fetchSurveyResponse(formid, formnumber, 'none') : undefined;
    if (earlier.value && newest === undefined) {
      Hud.hideHud();
      showNoAnswer();
      return false;
    }
    const isUpdate = !!newest || !!(stored ?? survey).surveytaken;
    const latest = mergeAnswers(answersIn(earlier.value?.responses), items, answersIn(newest?.responses));
    const sent = newest ? Common.answersText(withAnswers(items, byQuestion(latest))) : answers;
    return submitSurvey(sent, formid, formnumber, type, isUpdate);
  };
  const submit = async () => {
    const isSent = await send(Common.answersText(items), save);
    if (isSent === null) return;
    isDone.current = !!isSent;
    if (isSent && type === 'survey') dispatch(markSurveyTaken(formid));
    // The event's content then also tells why the answers were refused.
    Events.trigger(EventNames.UserStateChanged, false);
    if (!isSent) return;
    onSubmit();
    const {kThankYou, kSurveyResponseText} = LanguageText.dynamic;
    SKToastMsg.showToast({title: `${kThankYou}\n ${kSurveyResponseText}`, type: 'success'});
  };
  const isLastPage = page >= questions.length - 1;
  const next = () => {
    const question: FormFieldRecord | undefined = questions[page];
    if (question && needsAnswer(question, questionKinds)) return showError(LanguageText.dynamic.kFieldRequired);
    return isLastPage ? void submit() : setPage(page + 1);
  };

  return {
    questions,
    page,
    isLastPage,
    /** The answers that the user gave before. Nothing is sent over answers that are not known. */
    earlier,
    canGoBack: page > firstPage,
    /** The page has only just come up: a tap may still mean the one before. */
    isTurning: turned !== page,
    back: () => setPage(held => Math.max(firstPage, held - 1)),
    next,
    /** After an answer of one tap the next question comes by itself, unless it is answered already. */
    advance: () => {
      if (isLastPage || Common.isHavingContent(questions[page + 1].value)) return;
      LayoutAnimationUtil.animateLinear();
      turnTime.current = ADVANCE_MS;
      next();
    },
    /** An answer can reveal and hide questions, also some before this one. */
    answer: (question: FormFieldRecord, value: FormFieldValue) => {
      const changed = Common.answerQuestion(items, question, value);
      const place = Common.visibleFields(changed).findIndex(({id}) => id === question.id);
      setItems(changed);
      setPage(place);
      change(({answers}) => ({page: place, answers: {...answers, [question.id ?? '']: value}}));
    },
  };
}
