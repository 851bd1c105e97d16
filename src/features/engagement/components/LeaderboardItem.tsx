/*
 * Draws one person's row on the leaderboard and asks for the profile, through an event, when the
 * row is pressed. The entry brings the rank and points, while picture and name are looked up by
 * user id in their own components.
 */
import {StyleSheet} from 'react-native';

import {EventNames} from '@/core/events/EventNames';
import {Events} from '@/core/events/Events';
import {type LeaderboardEntryRecord} from '@/core/records/questRecords';
import {CommonStyles} from '@/core/theme/CommonStyles';
import {SKMargin} from '@/core/theme/sizes';
import {BackgroundColor, SKColors} from '@/core/theme/SKColors';
import {CustomButton} from '@/core/ui/CustomButton';
import {SKTextLabel} from '@/core/ui/SKTextLabel';
import {ProfileImage} from '@/ui/people/ProfileImage';
import {ProfileName} from '@/ui/people/ProfileName';
import {GamePoints} from './GamePoints';

/** Somebody's place on the leaderboard. The user's own stands out. */
export function LeaderboardItem({item}: {item: LeaderboardEntryRecord}) {
  const {userid, ranking, points} = item;
  // The entry itself says whether it is the user's, so no comparison of ids is needed here. A
  // missing mark counts as somebody else.
  const isOwn = !!item.me;
  // Picture and name are disabled so that the row handles the press as a whole. For other people's
  // rows the highlight is false, which React Native skips in a style array.
  return (
    <CustomButton
      onPress={() => Events.trigger(EventNames.OpenUserProfile, {userid})}
      style={[
        CommonStyles.row,
        styles.row,
        isOwn && [CommonStyles.borderRadiusStandard, styles.own, BackgroundColor(SKColors.theme, 0.3)],
      ]}
    >
      <SKTextLabel text={ranking} fontType="medium" color={SKColors.grey300} textAlign="center" style={styles.rank} />
      <ProfileImage appuserid={userid} force={isOwn} disabled style={styles.picture} />
      <ProfileName appuserid={userid} force={isOwn} disabled style={CommonStyles.flexOne} />
      <GamePoints points={points} />
    </CustomButton>
  );
}

const styles = StyleSheet.create({
  row: {padding: SKMargin.m12},
  own: {marginVertical: SKMargin.m12},
  rank: {width: 25},
  picture: {marginHorizontal: SKMargin.m12},
});
