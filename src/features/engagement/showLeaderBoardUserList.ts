import {LanguageText} from '@/core/language/LanguageText';
import {type LeaderboardGroupRecord} from '@/core/records/questRecords';
import {ScreenOverlayManager} from '@/core/ui/ScreenOverlayManager';
import {LeaderBoardUsers} from './components/LeaderBoardUsers';

/** Lists the members of a team with their points in a sheet, and gives the sheet's id. */
export function showLeaderBoardUserList(team: {data: LeaderboardGroupRecord['users']}): string {
  return ScreenOverlayManager.showCustomComponent(LeaderBoardUsers, team, true, {
    justifyContent: 'flex-end',
    label: LanguageText.dynamic.kLeaderboardText,
  });
}
