/*
 * Draws one row of the winners' card: the rank in a ring, then a name found by the winner's id.
 * For a user the profile components look up picture and name, a team's name comes from the list
 * passed in, and a group's from the user categories in the store.
 */
import {StyleSheet, View} from 'react-native';

import {CommonStyles} from '@/core/theme/CommonStyles';
import {SKFontSize, SKMargin} from '@/core/theme/sizes';
import {SKColors} from '@/core/theme/SKColors';
import {SKTextLabel} from '@/core/ui/SKTextLabel';
import {useAppSelector} from '@/state/hooks';
import {ProfileImage} from '@/ui/people/ProfileImage';
import {ProfileName} from '@/ui/people/ProfileName';
import {type QuestAssignmentKind} from '../questState';

type WinnerCellProps = {
  index: number;
  /**
   * Text such as '12', turned into the number 12 below because the records are compared with
   * strict equality.
   */
  id: string;
  type: QuestAssignmentKind;
  teamlist: {teamid: number; teamname: string}[];
};

/** One of the winners of a quest: a person, a team or a group. */
export function WinnerCell({index, id, type, teamlist}: WinnerCellProps) {
  const key = Number(id);
  // Runs for users and teams as well, since a hook can't be called conditionally; its result
  // counts only for groups.
  const group = useAppSelector(state => state.appEvent.userCategories.find(category => category.id === key));
  // An unknown team or group gives no name, and the row then shows just its rank.
  const name = type === 'team' ? teamlist.find(({teamid}) => teamid === key)?.teamname : group?.groupname;
  const look = {fontType: 'bold', color: SKColors.whiteNoChange} as const;
  return (
    <View style={[CommonStyles.row, styles.row]}>
      <View style={[CommonStyles.flexCenter, styles.ring]}>
        <SKTextLabel text={index + 1} fontSize={SKFontSize.size14} {...look} />
      </View>
      {type === 'user' ? (
        <>
          <ProfileImage appuserid={key} />
          <ProfileName appuserid={key} {...look} style={CommonStyles.flexOne} />
        </>
      ) : (
        <SKTextLabel text={name ?? ''} shouldParse {...look} style={CommonStyles.flexOne} />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  row: {gap: SKMargin.m12, minHeight: 48},
  ring: {width: 32, height: 32, borderRadius: 16, borderWidth: 2, borderColor: '#f5a623'},
});
