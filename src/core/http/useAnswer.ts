import {useCallback, useEffect, useEffectEvent, useId, useRef, useState} from 'react';

import {growingPause} from '@/core/common/growingPause';
import {keepEqual} from '@/core/common/keepEqual';
import {EventNames} from '@/core/events/EventNames';
import {Events} from '@/core/events/Events';
import {useConnected} from './useConnected';

/**
 * What a single screen reads from the back end. `question` gives nothing when no answer came, and is asked anew for
 * other `args`, when the network is back, and whenever `again` has changed; `false` asks nothing as long as it stands
 * there. Of several answers the one to the newest question counts. One that is known stays in sight until there
 * is a better one, and what has not changed in it stays the same object.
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
  const newest = useRef(0);
  /** How often it was asked again by itself since the last answer. */
  const retries = useRef(0);
  const send = useRef<() => Promise<Value | undefined>>(undefined);
  send.current = question ? () => question(...args) : undefined;

  const ask = useCallback(async (): Promise<Value | undefined> => {
    if (!send.current) return undefined;
    const own = ++newest.current;
    setAnswer(held => (held?.value === undefined ? undefined : held));
    const value = await send.current().catch(() => undefined);
    if (value !== undefined) retries.current = 0;
    if (own !== newest.current) return value;
    setAnswer(held => {
      const known = held?.about === about ? held.value : undefined;
      return {about, value: value === undefined ? known : keepEqual(known, value)};
    });
    return value;
  }, [about]);
  /** Shows at once what the user has done, and asks anew: an answer under way doesn't know of it. */
  const change = useCallback(
    (update: (known: Value) => Value): Promise<Value | undefined> => {
      setAnswer(held => (held?.value === undefined ? held : {...held, value: update(held.value)}));
      return ask();
    },
    [ask],
  );

  const current = answer?.about === about ? answer : undefined;
  const askUsefully = useEffectEvent(() => {
    if (isConnected || !current) void ask();
  });
  useEffect(() => {
    if (isWanted) askUsefully();
  }, [ask, isWanted, isConnected, again]);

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
