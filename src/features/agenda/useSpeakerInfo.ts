/*
 * Gathers the speakers from the store, derives from them the entries that useRecommended works on,
 * and offers a function to fetch them anew.
 */
import {useCallback, useMemo} from 'react';

import {APP_CONFIGS} from '@/core/constants/appConstants';
import {useRecommended} from '@/features/exhibitors/useRecommended';
import {selSpeakerList} from '@/state/appOther/appOtherSelectors';
import {fetchAllSpeakers} from '@/state/appOther/appOtherThunks';
import {useAppDispatch, useAppSelector} from '@/state/hooks';

/** The event's speakers, or those that the user has bookmarked, and whom the strip above them shows. */
export function useSpeakerInfo(bookmarkOnly = false) {
  const dispatch = useAppDispatch();
  const speakerList = useAppSelector(state => selSpeakerList(state, {type: 'speaker', bookmarkOnly}));
  // Kept until speakerList changes, so that useRecommended gets the same array on other renders.
  // Only a null or undefined featured takes the default; a 0 stays 0.
  const entries = useMemo(
    () =>
      speakerList.map(({speakerid, featured}) => ({
        id: speakerid,
        featured_order: featured ?? APP_CONFIGS.defaultValue,
      })),
    [speakerList],
  );
  const recommended = useRecommended('speaker', entries);
  // Returns nothing to wait for: the promise is dropped, and new speakers arrive through the
  // selector.
  const fetchSpeakers = useCallback(() => void dispatch(fetchAllSpeakers()), [dispatch]);
  return {speakerList, fetchSpeakers, recommended};
}
