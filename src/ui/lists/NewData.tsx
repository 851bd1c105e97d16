import {createContext, type ReactNode, startTransition, useEffect, useState} from 'react';

import {afterNextFrame} from '@/platform/afterNextFrame';

/** Whether the list around has just got other data, as with each letter of a search, and no frame shows it yet. */
export const NewDataContext = createContext(false);

type NewDataProps = {data: unknown; children: ReactNode};

/** Lets less important parts of a list wait until a frame shows the first of what is new. */
export function NewData({data, children}: NewDataProps) {
  const [shown, setShown] = useState(data);
  useEffect(() => afterNextFrame(() => startTransition(() => setShown(data))), [data]);
  return <NewDataContext value={shown !== data}>{children}</NewDataContext>;
}
