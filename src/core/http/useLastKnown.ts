import {useRef} from 'react';

/** The value, or the one before as long as it is missing: a list doesn't go blank while the next answer is on its way. */
export function useLastKnown<Value>(value: Value | undefined): Value | undefined {
  const known = useRef(value);
  if (value !== undefined) known.current = value;
  return known.current;
}
