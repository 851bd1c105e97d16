/*
 * Draws one team's row with its rank, name and points. The team is identified by a category, which
 * the store turns into a name and which is also compared with the user's own category to highlight
 * the row.
 */
import {StyleSheet} from 'react-native';

import {type LeaderboardGroupRecord} from '@/core/records/questRecords';
import {CommonStyles} from '@/core/theme/CommonStyles';
import {SKMargin} from '@/core/theme/sizes';
import {BackgroundColor, SKColors} from '@/core/theme/SKColors';
import {CustomButton} from '@/core/ui/CustomButton';
import {SKTextLabel} from '@/core/ui/SKTextLabel';
import {selAttendeeById} from '@/state/appAttendees/appAttendeesSelectors';
import {selUserCategoriesAsInterest} from '@/state/appEvent/appEventSelectors';
import {selUserId} from '@/state/appUser/appUserSelectors';
import {useAppSelector} from '@/state/hooks';
import {GamePoints} from './GamePoints';

type LeaderboardGroupItemProps = {item: LeaderboardGroupRecord; onPress: () => void};

/** A team's place on the leaderboard. The user's own team stands out. */
export function LeaderboardGroupItem({item, onPress}: LeaderboardGroupItemProps) {
  const {rank, primarycategory, teamname, totalpoints} = item;
  // The selector takes its categories as text, hence the conversion. When it finds none, category
  // is undefined and the row falls back to teamname.
  const [category] = useAppSelector(state => selUserCategoriesAsInterest(state, {cats: `${primarycategory}`}));
  // Only the first category of the user's list counts: "12, 7" belongs to team 12 and not to team
  // 7. Both sides are compared as text, so a number and a string can match. The check on own keeps
  // two missing values from matching as "undefined".
  const isOwn = useAppSelector(state => {
    const own = selAttendeeById(selUserId(state))(state)?.usercategory;
    return !!own && `${own}`.split(',')[0].trim() === `${primarycategory}`;
  });
  return (
    <CustomButton
      onPress={onPress}
      style={[
        CommonStyles.row,
        styles.row,
        isOwn && [CommonStyles.borderRadiusStandard, styles.own, BackgroundColor(SKColors.theme, 0.3)],
      ]}
    >
      <SKTextLabel text={rank} fontType="medium" color={SKColors.grey300} textAlign="center" style={styles.rank} />
      <SKTextLabel
        text={category?.interest ?? teamname}
        shouldParse
        fontType="medium"
        style={[CommonStyles.flexOne, CommonStyles.paddingHorizontal16]}
      />
      <GamePoints points={totalpoints} />
    </CustomButton>
  );
}

/**
 * The fixed width of the rank keeps the names aligned below each other.
 */
const styles = StyleSheet.create({
  row: {padding: SKMargin.m12, minHeight: 56},
  own: {marginVertical: SKMargin.m8},
  rank: {width: 25},
});
