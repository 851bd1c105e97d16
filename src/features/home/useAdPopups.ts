/*
 * Ties one advertisement sequence to the life of a screen: it resumes with the focus, pauses
 * without it and ends when the screen is removed.
 */
import {useEffect, useState} from 'react';
import {useStore} from 'react-redux';

import {useScreenFocus} from '@/core/navigation/useScreenFocus';
import {selHomeAds, selSplashAds} from '@/state/appEvent/appEventSelectors';
import {useAppSelector} from '@/state/hooks';
import {type RootState} from '@/state/store';
import {createAdSequence} from './adSequence';

/** Opens the event's advertisements over the screen while it has the focus. */
export function useAdPopups(): void {
  const {getState} = useStore<RootState>();
  const [sequence] = useState(() => createAdSequence(getState));
  const isFocused = useScreenFocus();
  const splashAds = useAppSelector(selSplashAds);
  const homeAds = useAppSelector(selHomeAds);

  // The two lists are not read in here. They are dependencies so that a change of either pauses
  // the sequence and resumes it.
  useEffect(() => {
    if (!isFocused) return undefined;
    sequence.resume();
    return sequence.pause;
  }, [homeAds, isFocused, sequence, splashAds]);
  // Kept apart from the effect above, whose cleanup also runs at each loss of focus, when the
  // sequence has to stay usable.
  useEffect(() => sequence.end, [sequence]);
}
