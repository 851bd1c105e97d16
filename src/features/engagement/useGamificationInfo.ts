import {useAnswer} from '@/core/http/useAnswer';
import {useScreenFocus} from '@/core/navigation/useScreenFocus';
import {fetchPeopleBoard, fetchTeamBoard} from '@/state/operations/surveyOperations';

/** Who leads in the event's game: people, or teams. The lists are missing until they have come. */
export function useGamificationInfo(grouped: boolean) {
  const hasFocus = useScreenFocus();
  const people = useAnswer(hasFocus && !grouped && fetchPeopleBoard, []);
  const teams = useAnswer(hasFocus && grouped && fetchTeamBoard, []);
  const {hasFailed, ask: fetchLeaderboard} = grouped ? teams : people;
  return {...people.value, leaderboardGroupList: teams.value, hasFailed, fetchLeaderboard};
}
