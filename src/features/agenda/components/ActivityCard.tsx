/*
 * Draws a card for one planned activity: its title, a description that can be unfolded, and a foot
 * with the period and the place. Parts without data are left out, so the card shrinks to what the
 * record holds. The button in the corner hands the whole record back through onMore and leaves
 * what follows to the parent.
 */
import {StyleSheet, View} from 'react-native';

import {Common} from '@/core/common/Common';
import {LanguageText} from '@/core/language/LanguageText';
import {type ActivityRecord} from '@/core/records/userRecords';
import {CommonStyles} from '@/core/theme/CommonStyles';
import {memo} from '@/core/theme/memo';
import {SKFontSize, SKMargin} from '@/core/theme/sizes';
import {BackgroundColor, SKColors, TextColor} from '@/core/theme/SKColors';
import {SKIconType} from '@/core/theme/SKIconType';
import {SKButton} from '@/core/ui/SKButton';
import {SKTextLabel} from '@/core/ui/SKTextLabel';
import {SKTextViewMore} from '@/ui/text/SKTextViewMore';
import {IconText} from './IconText';

type ActivityCardProps = {activity: ActivityRecord; onMore: (activity: ActivityRecord) => void};

/**
 * Tells a day from a moment by length alone: "2030-05-14" has 10 characters and counts as a day,
 * while "2030-05-14 09:00:00" has 19 and counts as a time.
 */
const DAY_LENGTH = 'YYYY-MM-DD'.length;

/** A day alone is the same everywhere; only a time belongs to a zone. */
const written = (date: string) => Common.toLocalDateTime(date, 'MMM DD, YYYY', 0, undefined, date.length <= DAY_LENGTH);

/** Something that the user has planned. */
export const ActivityCard = memo(function ActivityCard({activity, onMore}: ActivityCardProps) {
  const {title, description, startdate, enddate, location} = activity;
  // A period needs both dates. With only one of them it stays undefined, and the foot then appears
  // only if there is a location.
  const period = startdate && enddate ? `${written(startdate)} - ${written(enddate)}` : undefined;
  return (
    <View style={[CommonStyles.borderRadiusStandard, CommonStyles.shadow, styles.card, BackgroundColor()]}>
      <SKTextLabel text={title} fontType="bold" style={styles.title} />
      {description ? (
        <SKTextViewMore
          text={description}
          fontSize={SKFontSize.size14}
          color={SKColors.grey400}
          numberOfLines={5}
          allowToggle
          dataDetectorType="all"
        />
      ) : null}
      {period || location ? (
        <View style={[CommonStyles.flexRow, styles.foot]}>
          {period ? <IconText icon={SKIconType.calendar} text={period} /> : <View />}
          {location ? <IconText icon={SKIconType.location} text={location} /> : null}
        </View>
      ) : null}
      <SKButton
        type="text"
        icon={SKIconType.dotsVertical}
        iconStyle={TextColor(SKColors.grey400)}
        accessibilityLabel={`${LanguageText.dynamic.KMoreText} ${title ?? ''}`}
        onPress={() => onMore(activity)}
        style={styles.more}
      />
    </View>
  );
});

/**
 * The more button is positioned absolutely and takes no room in the flow, so the title keeps 32
 * points free at its end. The foot spreads its children apart, which is why an empty view stands
 * in for a missing period: without it a lone location would move to the start.
 */
const styles = StyleSheet.create({
  card: {marginHorizontal: SKMargin.m12, marginTop: SKMargin.m12, padding: SKMargin.m16, gap: SKMargin.m8},
  title: {marginEnd: 32},
  foot: {flexWrap: 'wrap', justifyContent: 'space-between', gap: SKMargin.m8},
  more: {position: 'absolute', top: 4, end: 0, width: 44},
});
