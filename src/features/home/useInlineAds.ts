/*
 * Holds a drawn selection of advertisements steady while the screen is in use, and tells the
 * caller whether and how fast to move through it.
 */
import isEqual from 'fast-deep-equal';
import {useEffect, useRef, useState} from 'react';

import {useScreenFocus} from '@/core/navigation/useScreenFocus';
import {selEventSettings, selOverviewAds} from '@/state/appEvent/appEventSelectors';
import {rotateAds} from '@/state/appEvent/rotateAds';
import {useAppSelector} from '@/state/hooks';

/** The advertisements between the cards. Those on show stay until the user comes back or there are others. */
export function useInlineAds() {
  const isFocused = useScreenFocus();
  // The deep comparison keeps the reference for equal lists, which lets the effect below detect
  // other advertisements with a plain !==.
  const ads = useAppSelector(selOverviewAds, isEqual);
  const rotation = useAppSelector(state => selEventSettings(state)?.advertisment_settings.adrotation);
  const seconds = useAppSelector(state => selEventSettings(state)?.advertisment_settings.overviewinline_interval);
  const [shown, setShown] = useState(() => rotateAds(ads, rotation));

  // What the last run of the effect saw. It is updated without focus too, so that coming back is
  // recognised.
  const drawn = useRef({isFocused, ads, rotation});
  useEffect(() => {
    const former = drawn.current;
    drawn.current = {isFocused, ads, rotation};
    if (!isFocused) return;
    const isBack = !former.isFocused;
    const isOther = former.ads !== ads || former.rotation !== rotation;
    if (isBack || (isOther && ads.length > 0)) setShown(rotateAds(ads, rotation));
  }, [ads, isFocused, rotation]);

  // A single advertisement has nothing to change to. A missing interval or 0 counts as 5 seconds,
  // which gives 5000 milliseconds.
  return {ads: shown, isRunning: isFocused && shown.length > 1, interval: (seconds || 5) * 1000};
}
