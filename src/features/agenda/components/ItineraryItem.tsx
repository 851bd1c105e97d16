/*
 * Draws one entry of the itinerary: an icon and a local time on the time line, and beside them a
 * card with title, description, note and files. The note and up to three of the files come from
 * the entry's first voucher, the rest from the entry itself. Whatever is missing is left out, and
 * the last entry ends the line.
 */
import {StyleSheet, View} from 'react-native';

import {dayjs} from '@/core/common/dayjs';
import {LanguageText} from '@/core/language/LanguageText';
import {type ItineraryItemRecord} from '@/core/records/userRecords';
import {CommonStyles} from '@/core/theme/CommonStyles';
import {memo} from '@/core/theme/memo';
import {SKFontSize, SKMargin} from '@/core/theme/sizes';
import {BackgroundColor, colorOnTheme, SKColors} from '@/core/theme/SKColors';
import {SKTextLabel} from '@/core/ui/SKTextLabel';
import {SessionFileCell} from '@/ui/files/SessionFileCell';
import {NamedIcon} from '@/ui/icons/NamedIcon';
import {SKTextViewMore} from '@/ui/text/SKTextViewMore';
import {TimeLine} from './TimeLine';

/**
 * The keys have to match itemtype exactly, in lower case. Any other type, such as "Flight" with a
 * capital, gets the bolt.
 */
const icons: Partial<Record<string, string>> = {
  flight: 'plane-departure',
  'hotel/accommodation': 'hotel',
  'car/bus/transfer': 'car',
  activity: 'person-walking',
};

/** A flight, a night or whatever else the user's journey holds. */
export const ItineraryItem = memo(function ItineraryItem({item, isLast}: {item: ItineraryItemRecord; isLast: boolean}) {
  const {itemtype = '', itemtitle, activitydesc, activitydate_gmt, filepath} = item;
  // Only the first voucher is read. Without one the empty object leaves the note and its three
  // paths undefined, so the lines below need no further checks.
  const {notes, file_path1, file_path2, file_path3} = item.itinerary_vouchers_by_itinerary_items_id?.[0] ?? {};
  // The stored time is read as UTC and then moved to the device's zone: 12:30 at two hours ahead
  // of UTC gives "02:30 PM", split into "02:30" and "PM" for two labels. Without a date both stay
  // undefined and the time isn't drawn.
  const [time, half] = activitydate_gmt ? dayjs.utc(activitydate_gmt).local().format('hh:mm A').split(' ') : [];
  // Drops undefined, null and empty paths and keeps the entry's own file first. The same path may
  // occur twice, which is why the keys of the cells include the index.
  const documents = [filepath, file_path1, file_path2, file_path3].filter(path => path !== undefined && path);
  return (
    <View style={CommonStyles.flexRow}>
      <TimeLine hasLine={!isLast}>
        <View style={[CommonStyles.flexCenter, styles.kind, BackgroundColor(SKColors.theme)]}>
          <NamedIcon name={icons[itemtype] ?? 'bolt'} size={14} color={colorOnTheme()} />
        </View>
        {time && (
          <View style={styles.time}>
            <SKTextLabel text={time} fontType="bold" fontSize={SKFontSize.size14} color={SKColors.black} />
            <SKTextLabel
              text={half}
              fontType="bold"
              fontSize={SKFontSize.size10}
              color={SKColors.black}
              textAlign="right"
            />
          </View>
        )}
      </TimeLine>
      <View
        style={[
          CommonStyles.flexOne,
          CommonStyles.borderRadiusStandard,
          CommonStyles.shadow,
          styles.card,
          BackgroundColor(),
        ]}
      >
        <SKTextLabel text={itemtitle} shouldParse fontType="medium" fontSize={SKFontSize.size14} />
        {activitydesc ? (
          <SKTextViewMore
            text={activitydesc}
            shouldParse
            fontSize={SKFontSize.size12}
            color={SKColors.grey400}
            numberOfLines={4}
            allowToggle
            showMoreFontSize={SKFontSize.size14}
            dataDetectorType="all"
          />
        ) : null}
        {notes ? (
          <SKTextLabel
            text={`${LanguageText.dynamic.kNote}: ${notes}`}
            fontSize={SKFontSize.size12}
            color={SKColors.grey400}
          />
        ) : null}
        {documents.map((path, index) => (
          <SessionFileCell
            key={`${index} ${path}`}
            filename={path as string}
            style={[CommonStyles.borderRadiusStandard, BackgroundColor(SKColors.theme, 0.1)]}
          />
        ))}
      </View>
    </View>
  );
});

/**
 * A radius of half the 36 points makes the icon's background a circle. The bottom margin sits on
 * the card, so the row, and the time line with it, spans the gap to the next entry.
 */
const styles = StyleSheet.create({
  kind: {width: 36, height: 36, borderRadius: 18},
  time: {marginVertical: SKMargin.m4},
  card: {gap: SKMargin.m8, padding: SKMargin.m12, marginEnd: SKMargin.m12, marginBottom: SKMargin.m16},
});
