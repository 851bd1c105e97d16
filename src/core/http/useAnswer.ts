import isEqual from 'fast-deep-equal';
import {useCallback, useEffect, useEffectEvent, useRef, useState} from 'react';

import {useConnected} from './useConnected';

/**
 * What a single screen reads from the back end. `question` gives nothing when no answer came, and is asked anew for
 * other `args`, when the network is back, and whenever `again` has changed; `false` asks nothing as long as it stands
 * there. Of several answers the one to the newest question counts. One that is known stays in sight until there
 * is a better one, and stays the same object when nothing in it has changed.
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
  const send = useRef<() => Promise<Value | undefined>>(undefined);
  send.current = question ? () => question(...args) : undefined;

  const ask = useCallback(async (): Promise<Value | undefined> => {
    const own = ++newest.current;
    setAnswer(held => (held?.value === undefined ? undefined : held));
    const value = await send.current?.().catch(() => undefined);
    if (own !== newest.current) return value;
    setAnswer(held => {
      const known = held?.about === about ? held.value : undefined;
      return {about, value: value === undefined || isEqual(known, value) ? known : value};
    });
    return value;
  }, [about]);

  const current = answer?.about === about ? answer : undefined;
  const askUsefully = useEffectEvent(() => {
    if (isConnected || !current) void ask();
  });
  useEffect(() => {
    if (isWanted) askUsefully();
  }, [ask, isWanted, isConnected, again]);
  return {
    value: current?.value,
    isLoading: isWanted && !current,
    /** Nothing is known, and the last question got no answer. */
    hasFailed: !!current && current.value === undefined,
    ask,
  };
}
