/*
 * Draws a notification in two forms, as a card of the dashboard or as a row of the list, from the
 * same record. Both share the picture, the text, the chip for the target kind and the link. The
 * card puts icon, label and time in a head line, while the row shows the time below the text and
 * marks what is unread. Touches go to the caller, with one callback for the whole item and another
 * for the link.
 */
import {type StyleProp, StyleSheet, View, type ViewStyle} from 'react-native';

import {type NotificationRecord} from '@/core/records/userRecords';
import {CommonStyles} from '@/core/theme/CommonStyles';
import {memo} from '@/core/theme/memo';
import {SKFontSize, SKMargin} from '@/core/theme/sizes';
import {BackgroundColor, SKColors} from '@/core/theme/SKColors';
import {SKIconType} from '@/core/theme/SKIconType';
import {AppImage} from '@/core/ui/AppImage';
import {CustomButton} from '@/core/ui/CustomButton';
import {SKIcon} from '@/core/ui/SKIcon';
import {SKTextLabel} from '@/core/ui/SKTextLabel';
import {notificationIcon, notificationLabel, targetKind, targetLink, whenNotified} from '../notificationKinds';
import {NotificationPicture} from './NotificationPicture';
import {NotificationText} from './NotificationText';

/**
 * Both callbacks get the record back, so a list can pass the same two functions to all its items.
 */
type NotificationItemProps = {
  /**
   * Its isread decides about the unread marks, which the row shows and the card leaves out.
   */
  item: NotificationRecord;
  /** A card of the dashboard; a row of the list without it. */
  type?: 'activity';
  /** Of the card. */
  style?: StyleProp<ViewStyle>;
  /**
   * Called for a touch of the item outside the link.
   */
  onPress: (item: NotificationRecord) => void;
  /** A touch of the link to what the message is about. */
  onPressRedirect: (item: NotificationRecord) => void;
};

/** A notification. */
export const NotificationItem = memo(function NotificationItem({
  item,
  type,
  style,
  onPress,
  onPressRedirect,
}: NotificationItemProps) {
  // Settles the layout for the whole render. The style prop is applied for a card and ignored for
  // a row.
  const isCard = type === 'activity';
  // An isread that is missing counts as unread. In a row this gives a grey background and a dot at
  // the end.
  const isUnread = !item.isread;
  // Used by the card in its head line. The row leaves it to NotificationPicture through showIcon,
  // so the icon does not appear twice.
  const icon = notificationIcon(item);
  // Undefined means no target: the chip and the link both disappear. The line of facts still stays
  // in a row, because the time is there, but a card drops it so that no empty gap remains.
  const kind = targetKind(item);
  // The time for the row. The card writes its own in the head line, larger and lighter.
  const time = <SKTextLabel text={whenNotified(item)} fontSize={SKFontSize.size10} color={SKColors.grey500} />;
  // The link needs a target kind and an empty extrainfo, so a notification with extrainfo keeps
  // its chip but has no link. The link is a button inside the button of the item, and a touch on
  // it goes to onPressRedirect, not to onPress.
  return (
    <CustomButton
      onPress={() => onPress(item)}
      style={[
        isCard && [CommonStyles.shadow, CommonStyles.borderRadiusStandard],
        BackgroundColor(isUnread && !isCard ? SKColors.grey50 : undefined),
        isCard && style,
      ]}
    >
      {isCard && (
        <View style={[CommonStyles.row, styles.head]}>
          <View style={[CommonStyles.row, styles.pill, BackgroundColor(SKColors.grey50)]}>
            {icon !== undefined && <AppImage source={icon} isAsset style={styles.icon} />}
            <SKTextLabel text={notificationLabel(item)} fontSize={SKFontSize.size12} />
          </View>
          <SKTextLabel text={whenNotified(item)} fontSize={SKFontSize.size12} color={SKColors.grey300} />
        </View>
      )}
      <View style={[CommonStyles.flexRow, CommonStyles.paddingStandard, styles.body]}>
        <NotificationPicture item={item} showIcon={!isCard} />
        <View style={CommonStyles.flexOne}>
          <NotificationText item={item} />
          {(kind !== undefined || !isCard) && (
            <View style={[CommonStyles.row, CommonStyles.marginTop8, styles.facts]}>
              {kind !== undefined && (
                <View style={[styles.chip, BackgroundColor(SKColors.grey500)]}>
                  <SKTextLabel text={kind} fontSize={SKFontSize.size10} color={SKColors.white} />
                </View>
              )}
              {!isCard && time}
            </View>
          )}
          {kind !== undefined && !item.extrainfo && (
            <CustomButton
              onPress={() => onPressRedirect(item)}
              style={[CommonStyles.row, CommonStyles.alignSelfStart, styles.link]}
            >
              <SKTextLabel
                text={targetLink(item)}
                fontType="medium"
                fontSize={SKFontSize.size14}
                color={SKColors.theme}
              />
              <SKIcon icon={SKIconType.chevronRight} size={SKFontSize.size10} color={SKColors.theme} />
            </CustomButton>
          )}
        </View>
        {isUnread && !isCard && <SKIcon icon={SKIconType.radio} size={8} color={SKColors.theme} />}
      </View>
    </CustomButton>
  );
});

/**
 * Taken out before the style sheet below, which reads them as the module loads.
 */
const {m4, m8, m12, m16} = SKMargin;

/**
 * The link has a minHeight of 36 because its text alone would be a small target inside an item
 * that is touchable too.
 */
const styles = StyleSheet.create({
  head: {gap: m8, paddingHorizontal: m16, paddingTop: m12},
  pill: {gap: m4, borderRadius: 16, paddingHorizontal: m8, paddingVertical: m4},
  icon: {width: 20, height: 20},
  body: {gap: m12},
  facts: {gap: m8},
  chip: {borderRadius: 10, paddingHorizontal: m8, paddingVertical: 2},
  link: {gap: m4, minHeight: 36},
});
