import {useEffect, useState} from 'react';

/** Whether the component has shown the thing with this id for so long. What is only swiped past asks for nothing. */
export function useShownFor(milliseconds: number, id: number): boolean {
  const [seen, setSeen] = useState<number>();
  useEffect(() => {
    const timer = setTimeout(() => setSeen(id), milliseconds);
    return () => clearTimeout(timer);
  }, [milliseconds, id]);
  return seen === id;
}
