/*
 * Shows a team's members with their points in a sheet that is only as tall as it needs to be. The
 * rows come from the caller, while the user's id comes from the store and serves to highlight the
 * own row.
 */
import {StyleSheet, useWindowDimensions, View} from 'react-native';

import {type LeaderboardGroupRecord} from '@/core/records/questRecords';
import {CommonStyles} from '@/core/theme/CommonStyles';
import {SKMargin} from '@/core/theme/sizes';
import {BackgroundColor, SKColors} from '@/core/theme/SKColors';
import {selUserId} from '@/state/appUser/appUserSelectors';
import {useAppSelector} from '@/state/hooks';
import {RecyclingList} from '@/ui/lists/RecyclingList';
import {AttendeeCell} from '@/ui/people/AttendeeCell';
import {Sheet} from '@/ui/popups/Sheet';
import {GamePoints} from './GamePoints';

/**
 * Used to calculate the sheet's height; the rows themselves are not forced to this size.
 */
const ROW_HEIGHT = 80;
/**
 * The part of the window's height that the list leaves free.
 */
const ROOM_ABOVE = 200;

/** The sheet with the members of a team. */
export function LeaderBoardUsers({data}: {data: LeaderboardGroupRecord['users']}) {
  // Follows the window, so the list gets a new height after a rotation. In a window 800 high, 3
  // members take 240, while 20 would need 1600 and are held to 600, with the others reached by
  // scrolling.
  const {height} = useWindowDimensions();
  const ownId = useAppSelector(selUserId);
  return (
    <Sheet>
      <View style={[styles.list, {height: Math.min(height - ROOM_ABOVE, data.length * ROW_HEIGHT)}]}>
        <RecyclingList
          data={data}
          keyExtractor={({userid}) => `${userid}`}
          showsVerticalScrollIndicator={false}
          renderItem={({item: {userid, totalpoints}}) => (
            <AttendeeCell
              appuserid={userid}
              hideTags
              likeIcon={<GamePoints points={totalpoints} />}
              style={[
                styles.row,
                userid === ownId
                  ? [CommonStyles.borderRadiusStandard, styles.own, BackgroundColor(SKColors.theme, 0.3)]
                  : styles.plain,
              ]}
            />
          )}
        />
      </View>
    </Sheet>
  );
}

const styles = StyleSheet.create({
  list: {marginVertical: SKMargin.m12},
  row: {marginHorizontal: SKMargin.m12},
  own: {marginVertical: SKMargin.m12},
  plain: {backgroundColor: 'transparent'},
});
