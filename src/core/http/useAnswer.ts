import {useCallback, useEffect, useEffectEvent, useId, useRef, useState} from 'react';

import {growingPause} from '@/core/common/growingPause';
import {keepEqual} from '@/core/common/keepEqual';
import {EventNames} from '@/core/events/EventNames';
import {Events} from '@/core/events/Events';
import {useConnected} from './useConnected';

/**
 * What a single screen reads from the back end. It asks `question` when it opens, for other `args`, when `again` has
 * changed, and when the network is back. `question` gives undefined when no answer came: what was known then stays.
 *
 * With `false` for the question it asks nothing by itself: another screen covers this one, or there is nothing to ask.
 * `ask` and `change` repeat the last question even then, because a check-in may still run below the other screen.
 */
export function useAnswer<Args extends unknown[], Value>(
  question: ((...args: Args) => Promise<Value | undefined>) | false,
  args: Args,
  again?: unknown,
) {
  const isConnected = useConnected();
  const isWanted = question !== false;
  const about = JSON.stringify(args);
  const [answer, setAnswer] = useState<{about: string; value?: Value}>();
  /** The number of the newest question. Only its answer is shown, however late that to an older one comes. */
  const newest = useRef(0);
  /** How often it was asked again by itself since the last answer. */
  const retries = useRef(0);
  /** The last question with its own `args`. The present ones can be about something that was chosen since. */
  const last = useRef<{about: string; send: () => Promise<Value | undefined>}>(undefined);
  if (question) last.current = {about, send: () => question(...args)};

  const ask = useCallback(async (): Promise<Value | undefined> => {
    const asked = last.current;
    if (!asked) return undefined;
    const own = ++newest.current;
    // While it is tried again, the screen shows that it loads, and no longer that it failed.
    setAnswer(held => (held?.value === undefined ? undefined : held));
    const value = await asked.send().catch(() => undefined);
    if (value !== undefined) retries.current = 0;
    if (own !== newest.current) return value;
    setAnswer(held => {
      const known = held?.about === asked.about ? held.value : undefined;
      // What has not changed stays the same object, so that it is not drawn anew.
      return {about: asked.about, value: value === undefined ? known : keepEqual(known, value)};
    });
    return value;
  }, []);
  /** Shows at once what the user has done, and asks anew: an answer under way doesn't know of it. */
  const change = useCallback(
    (update: (known: Value) => Value): Promise<Value | undefined> => {
      setAnswer(held => (held?.value === undefined ? held : {...held, value: update(held.value)}));
      return ask();
    },
    [ask],
  );

  const current = answer?.about === about ? answer : undefined;
  /** Without a network it asks only once: then the screen can say that no answer came. */
  const askUsefully = useEffectEvent(() => {
    if (isConnected || !current) void ask();
  });
  useEffect(() => {
    if (isWanted) askUsefully();
  }, [about, isWanted, isConnected, again]);

  const id = useId();
  const hasFailed = !!current && current.value === undefined;
  useEffect(() => {
    if (!hasFailed || !isWanted) return undefined;
    let timer: ReturnType<typeof setTimeout> | undefined;
    const askAgain = () => {
      retries.current += 1;
      void ask();
    };
    const stop = Events.subscribe(EventNames.AnswersComeAgain, id, () => {
      // An overloaded server can fail here again and again while it answers others, and must not be pressed.
      timer ??= setTimeout(askAgain, retries.current && growingPause(retries.current));
    });
    return () => {
      stop();
      clearTimeout(timer);
    };
  }, [ask, hasFailed, id, isWanted]);
  return {
    value: current?.value,
    isLoading: isWanted && !current,
    /** Nothing is known, and the last question got no answer. */
    hasFailed,
    ask,
    change,
  };
}
