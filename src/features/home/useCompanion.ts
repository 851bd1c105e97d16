/*
 * Joins the stored talk with the question still waiting for its reply. Opening fetches the
 * history; a question is shown at once but sent only after that fetch has settled, and it enters
 * the store together with its answer.
 */
import {useCallback, useEffect, useMemo, useRef, useState} from 'react';

import {Common} from '@/core/common/Common';
import {dayjs} from '@/core/common/dayjs';
import {LanguageText} from '@/core/language/LanguageText';
import {type AIChatLogRecord} from '@/core/records/deviceRecords';
import {LayoutAnimationUtil} from '@/core/ui/LayoutAnimationUtil';
import {addToAILogs} from '@/state/appTemp/appTempSlice';
import {clearAIChatLogs, fetchAIChatLogs} from '@/state/appTemp/appTempThunks';
import {useAppDispatch, useAppSelector} from '@/state/hooks';
import {sendPromptToAI} from '@/state/operations/sendPromptToAI';

/** The talk with the companion. */
export function useCompanion() {
  const dispatch = useAppDispatch();
  const told = useAppSelector(state => state.appTemp.aiChatLogs);
  /** The history takes the place of all that was told, and can be cleared meanwhile: the question comes with its answer. */
  const [waiting, setWaiting] = useState<string>();
  const [isThinking, setThinking] = useState(false);
  // Taken once on opening, so all questions of one visit are sent with the same time.
  const [openedAt] = useState(() => Common.toMySqlDateTime(dayjs()));
  // A ref and not state: a second call before the next render must already see that a question is
  // under way.
  const isAsking = useRef(false);
  const isOpen = useRef(true);
  const history = useRef<Promise<unknown>>(undefined);

  // The flag is set here again because React's Strict Mode runs the cleanup and then the effect
  // once more on the same refs.
  useEffect(() => {
    isOpen.current = true;
    history.current = dispatch(fetchAIChatLogs());
    return () => {
      isOpen.current = false;
    };
  }, [dispatch]);

  const ask = useCallback(
    async (question: string): Promise<void> => {
      if (isAsking.current || !question.trim()) return;
      isAsking.current = true;
      LayoutAnimationUtil.animateEaseInOut();
      setThinking(true);
      setWaiting(question);
      // The fetched history replaces the stored logs, so an answer added before it arrived would
      // be lost.
      await history.current;
      const reply = await sendPromptToAI(question, openedAt);
      isAsking.current = false;
      // Another visit may have fetched the question, with or without its answer.
      if (!isOpen.current) return void dispatch(fetchAIChatLogs());
      // A reply that is missing or has no result still yields an entry, with an empty list and the
      // standard note, so no question stays without an answer.
      const data = reply?.result ? reply : {result: [], note: LanguageText.dynamic.kAINoAnswer};
      setWaiting(undefined);
      dispatch(addToAILogs({type: 'user', data: question}));
      dispatch(addToAILogs({type: 'assistant', data}));
      LayoutAnimationUtil.animateEaseInOut();
      setThinking(false);
    },
    [dispatch, openedAt],
  );
  // The waiting question is appended only to this view and not to the store, so neither the fetch
  // nor clearing can remove it.
  const logs = useMemo<AIChatLogRecord[]>(
    () => (waiting === undefined ? told : [...told, {type: 'user', data: waiting}]),
    [told, waiting],
  );
  return {logs, isThinking, ask, clear: () => void dispatch(clearAIChatLogs())};
}
