/*
 * Combines the event's frame setting with the user's own categories and recomputes the offered
 * frames when either changes.
 */
import {useMemo} from 'react';

import {selEventSettings, selUserCategoriesAsInterest} from '@/state/appEvent/appEventSelectors';
import {selUserInfo} from '@/state/appUser/appUserSelectors';
import {useAppSelector} from '@/state/hooks';
import {offeredFrames} from './profileFrames';

/** The frames that the user may lay over the own picture. */
export function useOfferedFrames() {
  const setting = useAppSelector(state => selEventSettings(state)?.all_frames);
  const categories = useAppSelector(state =>
    selUserCategoriesAsInterest(state, {cats: selUserInfo(state)?.usercategory}),
  );
  // The ids are turned into strings before they are compared: 7 goes in as "7".
  return useMemo(
    () =>
      offeredFrames(
        setting,
        categories.map(({interestid}) => `${interestid}`),
      ),
    [setting, categories],
  );
}
