import isEqual from 'fast-deep-equal';
import {useEffect, useRef, useState} from 'react';

import {pickRandom, shuffleArray} from '@/core/common/recordHelpers';
import {useScreenFocus} from '@/core/navigation/useScreenFocus';
import {type AdRecord, type EventSettingsRecord} from '@/core/records/eventRecords';
import {selEventSettings, selOverviewAds} from '@/state/appEvent/appEventSelectors';
import {useAppSelector} from '@/state/hooks';

type Rotation = EventSettingsRecord['advertisment_settings']['adrotation'];

function inRotation(ads: AdRecord[], rotation: Rotation): AdRecord[] {
  if (rotation === 'random_rotation') return shuffleArray(ads);
  if (rotation === 'single_random') return [pickRandom(ads)].filter(ad => ad !== undefined);
  return ads;
}

/** The advertisements between the cards. Those on show stay until the user comes back or there are others. */
export function useInlineAds() {
  const isFocused = useScreenFocus();
  const ads = useAppSelector(selOverviewAds, isEqual);
  const rotation = useAppSelector(state => selEventSettings(state)?.advertisment_settings.adrotation);
  const seconds = useAppSelector(state => selEventSettings(state)?.advertisment_settings.overviewinline_interval);
  const [shown, setShown] = useState(() => inRotation(ads, rotation));

  const drawn = useRef({isFocused, ads, rotation});
  useEffect(() => {
    const former = drawn.current;
    drawn.current = {isFocused, ads, rotation};
    if (!isFocused) return;
    const isBack = !former.isFocused;
    const isOther = former.ads !== ads || former.rotation !== rotation;
    if (isBack || (isOther && ads.length > 0)) setShown(inRotation(ads, rotation));
  }, [ads, isFocused, rotation]);

  return {ads: shown, isRunning: isFocused && shown.length > 1, interval: (seconds || 5) * 1000};
}
