/*
 * Connects the stored challenges to the list that shows them. useLoaded supplies the loading state
 * and the refresh, the selector supplies the rows, and useChallengeActions handles what a press on
 * a card or its reward does.
 */
import {type RefObject} from 'react';

import {type GamificationChallengeRecord} from '@/core/records/contentRecords';
import {selGamificationListingChallenges} from '@/state/appOther/appOtherSelectors';
import {fetchGamificationChallenges} from '@/state/appOther/appOtherThunks';
import {useAppSelector} from '@/state/hooks';
import {useLoaded} from '@/state/useLoaded';
import {type RecyclingListRef} from '@/ui/lists/RecyclingList';
import {useChallengeActions} from '../useChallengeActions';
import {ChallengeItem} from './ChallengeItem';
import {GameList} from './GameList';

type ChallengesProps = {
  /** Those of a session; without them those of the event. */
  ids?: number[];
  title: string;
  /**
   * Lets a parent hold the list itself; it is passed through untouched.
   */
  refList?: RefObject<RecyclingListRef<GamificationChallengeRecord> | null>;
  /** Also called when the user pulls the list down. */
  onRefresh?: () => void;
};

/** What the user can do to earn points and rewards. */
export function Challenges({ids, title, refList, onRefresh}: ChallengesProps) {
  // Without ids the selector gets undefined rather than an object with an empty field. An empty
  // array is truthy and so still asks for a session's challenges.
  const challenges = useAppSelector(state => selGamificationListingChallenges(state, ids && {ids}));
  const {hasFailed, refresh} = useLoaded(fetchGamificationChallenges);
  const {open, viewReward} = useChallengeActions();
  // Undefined data makes GameList offer a retry. It is passed only when loading failed and nothing
  // is stored; after a failed refresh, challenges already in the store stay visible.
  return (
    <GameList
      refList={refList}
      title={title}
      onRefresh={() => {
        void refresh();
        onRefresh?.();
      }}
      hasFailed={hasFailed}
      data={hasFailed && !challenges.length ? undefined : challenges}
      keyExtractor={({id}) => `${id}`}
      renderItem={({item}) => <ChallengeItem item={item} onPress={() => open(item)} onViewReward={viewReward} />}
    />
  );
}
