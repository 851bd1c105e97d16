import {type RefObject} from 'react';

import {type GamificationChallengeRecord} from '@/core/records/contentRecords';
import {selGamificationListingChallenges} from '@/state/appOther/appOtherSelectors';
import {useAppSelector} from '@/state/hooks';
import {type RecyclingListRef} from '@/ui/lists/RecyclingList';
import {useChallengeActions} from '../useChallengeActions';
import {ChallengeItem} from './ChallengeItem';
import {GameList} from './GameList';

type ChallengesProps = {
  /** Those of a session; without them those of the event. */
  ids?: number[];
  title: string;
  refList?: RefObject<RecyclingListRef<GamificationChallengeRecord> | null>;
  onRefresh: () => void;
};

/** What the user can do to earn points and rewards. */
export function Challenges({ids, title, refList, onRefresh}: ChallengesProps) {
  const challenges = useAppSelector(state => selGamificationListingChallenges(state, ids && {ids}));
  const {open, viewReward} = useChallengeActions();
  return (
    <GameList
      refList={refList}
      title={title}
      onRefresh={onRefresh}
      data={challenges}
      keyExtractor={({id}) => `${id}`}
      renderItem={({item}) => <ChallengeItem item={item} onPress={() => open(item)} onViewReward={viewReward} />}
    />
  );
}
