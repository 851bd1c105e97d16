import {useCallback, useState} from 'react';

/**
 * Keeps whether the video at an address can't be played, and counts the attempts: a player that has the count as its
 * key begins anew. A row of a recycling list gets another video without being made anew, so the mark names its own.
 */
export function usePlaybackRetry(uri: string) {
  const [attempt, setAttempt] = useState(0);
  const [failed, setFailed] = useState<string>();
  const fail = useCallback(() => setFailed(uri), [uri]);
  const retry = useCallback(() => {
    setFailed(undefined);
    setAttempt(count => count + 1);
  }, []);
  return {attempt, hasFailed: failed === uri, fail, retry};
}
