/*
 * Shows the title and text of one push and, if delivery details were stored with it, two cards of
 * figures. The push comes whole with the route, so nothing is fetched here and the figures are
 * those from when the screen was opened.
 */
import {useRoute} from '@react-navigation/native';
import {ScrollView, StyleSheet, View} from 'react-native';

import {parseJson} from '@/core/common/parseJson';
import {LanguageText} from '@/core/language/LanguageText';
import {type ScreenRoute} from '@/core/navigation/routes';
import {type PushDeliveryStatsRecord} from '@/core/records/organiserRecords';
import {CommonStyles} from '@/core/theme/CommonStyles';
import {SKFontSize, SKMargin} from '@/core/theme/sizes';
import {BackgroundColor, SKColors} from '@/core/theme/SKColors';
import {SKTextLabel} from '@/core/ui/SKTextLabel';
import {LabelledValue} from './components/LabelledValue';

/** One push of the organisers, and how many it has reached. */
export function NotificationDetails() {
  const {
    title,
    notificationtext,
    notification_details: stored,
  } = useRoute<ScreenRoute<'NotificationDetails'>>().params.details;
  const texts = LanguageText.dynamic;
  // The statistics arrive as JSON text; a missing result becomes an empty object, so the defaults
  // below apply.
  const stats = parseJson<PushDeliveryStatsRecord>(stored) ?? {};
  // The zeros stand in for figures that are absent; a null in the JSON would not be replaced.
  const {successful = 0, failed = 0, errored = 0, remaining = 0, platform_delivery_stats: platforms} = stats;
  // Whether the cards appear depends on the stored text and not on what was read from it, so
  // details without figures show zeros. The total is added up here and includes what is still to
  // go: 90 delivered, 5 unsubscribed, 3 failed and 2 remaining give 100. The platform card starts
  // from the same delivered figure and does not add up its two rows.
  return (
    <ScrollView style={BackgroundColor(SKColors.grey50)} contentContainerStyle={[CommonStyles.narrow, styles.page]}>
      <Text label={texts.kNotificationTitle} text={title} />
      <Text label={texts.kNotificationContent} text={notificationtext} />
      {!!stored && (
        <>
          <Figures
            title={texts.kDeliveryStatistic}
            rows={[
              [texts.kTotalSent, successful + failed + errored + remaining],
              [texts.kDelivered, successful],
              [texts.kPushUnsubscribed, failed],
              [texts.kPushFailed, errored],
              [texts.kRemaining, remaining],
            ]}
          />
          <Figures
            title={texts.kPlatformStatistic}
            rows={[
              [texts.kTotalDelivered, successful],
              [texts.kiOS, platforms?.ios?.successful ?? 0],
              [texts.kAndroid, platforms?.android?.successful ?? 0],
            ]}
          />
        </>
      )}
    </ScrollView>
  );
}

/**
 * Named like React Native's own Text, which must therefore not be imported here without another
 * name.
 */
function Text({label, text}: {label: string; text?: string}) {
  return (
    <View>
      <SKTextLabel text={label} fontSize={SKFontSize.size14} color={SKColors.grey400} />
      <SKTextLabel text={text} shouldParse fontType="bold" />
    </View>
  );
}

/**
 * The label is also the React key, so the labels within one card must differ.
 */
function Figures({title, rows}: {title: string; rows: [label: string, value: number][]}) {
  return (
    <View style={[CommonStyles.borderRadiusStandard, styles.card, BackgroundColor()]}>
      <SKTextLabel text={title} fontType="medium" fontSize={SKFontSize.size18} />
      {rows.map(([label, value]) => (
        <LabelledValue key={label} label={label} value={value} />
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  page: {padding: SKMargin.m16, gap: SKMargin.m16},
  card: {padding: SKMargin.m16, gap: SKMargin.m12},
});
