/*
 * Draws one push as a card: picture, creation time and texts on top, figures below a separator.
 * The presence of a schedule time decides the lower part, which shows either time and status or
 * the number of receivers and how many have read it. The card keeps no state; its one action, the
 * button with the dots, is handed to the caller through onMore.
 */
import {StyleSheet, View} from 'react-native';

import {Common} from '@/core/common/Common';
import {dayjs} from '@/core/common/dayjs';
import {NetworkAPI} from '@/core/http/NetworkAPI';
import {LanguageText} from '@/core/language/LanguageText';
import {type AdminNotificationRecord} from '@/core/records/organiserRecords';
import {CommonStyles} from '@/core/theme/CommonStyles';
import {ImageWidthHeight, SKFontSize, SKMargin} from '@/core/theme/sizes';
import {BackgroundColor, SKColors} from '@/core/theme/SKColors';
import {SKIconType} from '@/core/theme/SKIconType';
import {AppImage} from '@/core/ui/AppImage';
import {CustomButton} from '@/core/ui/CustomButton';
import {SKIcon} from '@/core/ui/SKIcon';
import {SKTextLabel} from '@/core/ui/SKTextLabel';
import {LabelledValue} from './LabelledValue';

/** How many of its receivers have opened a push. */
const readRate = ({totalread = 0, count}: AdminNotificationRecord) =>
  `${Math.round((totalread * 100) / (count || 1))}%`;

/** A push that organisers have sent, or will send. */
export function AdminPushCard({item, onMore}: {item: AdminNotificationRecord; onMore: () => void}) {
  // The schedule time is renamed to time, and a truthy value selects the scheduled rows even if
  // that moment has passed. Missing figures show as 0. The read rate is worked out from the whole
  // item: 30 reads among 40 receivers give 75%, and 1 among 3 gives 33% after rounding. A count of
  // zero or none is replaced by 1 as the divisor, so no reads at all give 0% instead of NaN%.
  const {image, createdon, title, notificationtext, redirectto, schedule_time: time, status, count, totalread} = item;
  const texts = LanguageText.dynamic;
  // The bell icon is drawn in any case and the picture is laid over it, filling the same box.
  // Their order matters: with the icon second, it would cover the picture. When there is no
  // picture, the bell is what remains. Title and text are cut to one and two lines, which keeps
  // cards of long messages at a similar height.
  return (
    <View style={[CommonStyles.borderRadiusStandard, styles.card, BackgroundColor()]}>
      <View style={[CommonStyles.flexRow, styles.head]}>
        <View
          style={[
            CommonStyles.flexCenter,
            CommonStyles.borderRadiusStandard,
            CommonStyles.hideOverflow,
            ImageWidthHeight(80, 80),
            BackgroundColor(SKColors.grey50),
          ]}
        >
          <SKIcon icon={SKIconType.notificationFill} size={SKFontSize.size32} color={SKColors.grey300} />
          {Common.isHavingContent(image) && (
            <AppImage source={NetworkAPI.getImagePath(image, 70)} isStatic style={StyleSheet.absoluteFill} />
          )}
        </View>
        <View style={CommonStyles.flexOne}>
          <SKTextLabel
            text={Common.toLocalDateTime(createdon, 'MMM DD YYYY, h:m a')}
            fontSize={SKFontSize.size12}
            color={SKColors.grey300}
          />
          <SKTextLabel text={title} shouldParse fontType="medium" numberOfLines={1} />
          <SKTextLabel text={notificationtext} shouldParse fontSize={SKFontSize.size14} numberOfLines={2} />
        </View>
        <CustomButton
          accessibilityLabel={texts.KMoreText}
          hitSlop={SKMargin.m8}
          onPress={onMore}
          style={[CommonStyles.flexCenter, styles.more]}
        >
          <SKIcon icon={SKIconType.dotsVertical} size={SKFontSize.size18} color={SKColors.grey400} />
        </CustomButton>
      </View>
      <View style={[CommonStyles.vwSeparator, BackgroundColor(SKColors.grey100)]} />
      {!!redirectto && <LabelledValue label={texts.kRedirection} value={redirectto} />}
      {time ? (
        <>
          <LabelledValue label={texts.kScheduleTime} value={dayjs(time).format('MMM DD YYYY, HH:mm')} />
          <LabelledValue label={texts.kStatus} value={(status ?? '').toUpperCase()} />
        </>
      ) : (
        <>
          <LabelledValue label={texts.kRecipients} value={count ?? 0} />
          <LabelledValue label={texts.kTotalRead} value={totalread ?? 0} />
          <LabelledValue label={texts.kReadRate} value={readRate(item)} />
        </>
      )}
    </View>
  );
}

/**
 * The button with the dots is just 24 wide, so its hitSlop extends the area that reacts to a touch
 * beyond what is laid out.
 */
const styles = StyleSheet.create({
  card: {marginHorizontal: SKMargin.m12, marginTop: SKMargin.m12, padding: SKMargin.m12, gap: SKMargin.m8},
  head: {gap: SKMargin.m12},
  more: {width: 24, height: 32},
});
