/*
 * Shows a notification in full in a panel with a heading, a close button and a scrolling body. The
 * picture is the notification's own or, failing that, the one of its target. If the target has a
 * link text, a button below the body offers to go there. The panel neither closes itself nor
 * navigates: both touches are passed to the caller.
 */
import {ScrollView, StyleSheet, useWindowDimensions, View} from 'react-native';

import {NetworkAPI} from '@/core/http/NetworkAPI';
import {LanguageText} from '@/core/language/LanguageText';
import {type NotificationRecord} from '@/core/records/userRecords';
import {CommonStyles} from '@/core/theme/CommonStyles';
import {ImageSize, SKFontSize, SKMargin} from '@/core/theme/sizes';
import {BackgroundColor, SKColors} from '@/core/theme/SKColors';
import {SKIconType} from '@/core/theme/SKIconType';
import {AppImage} from '@/core/ui/AppImage';
import {SKButton} from '@/core/ui/SKButton';
import {SKTextLabel} from '@/core/ui/SKTextLabel';
import {targetLink, whenNotified} from '../notificationKinds';
import {useTargetPicture} from '../useTargetPicture';

/**
 * A touch of the link button calls onPressView alone, so a caller that wants the panel gone as
 * well has to close it there.
 */
type NotificationDetailsProps = {notification: NotificationRecord; close: () => void; onPressView: () => void};

/** An organiser's message, whole. */
export function NotificationDetails({notification, close, onPressView}: NotificationDetailsProps) {
  const {height, width} = useWindowDimensions();
  // Asked for even when the notification has its own image, because a hook cannot be called
  // conditionally.
  const target = useTargetPicture(notification);
  const {image, title, notificationtext} = notification;
  // Undefined means there is nothing to go to, and the button is left out.
  const link = targetLink(notification);
  // The own image wins and is loaded as a file, the target picture through getImagePath with 70.
  // An empty image string counts as none. With neither, picture is undefined and the body starts
  // with the title.
  const picture = image ? NetworkAPI.getFilePath(image) : target ? NetworkAPI.getImagePath(target, 70) : undefined;
  const {kNotificationDetailsText, kClose} = LanguageText.dynamic;
  // The panel is sized from the window, so it follows a rotation. The body may be at most the
  // window height less 300: in a window 844 high it scrolls beyond 544, which leaves room for the
  // heading and the button.
  return (
    <View style={[CommonStyles.narrow, styles.panel, {width: width - 2 * SIDE}, BackgroundColor()]}>
      <View style={[CommonStyles.row, styles.head]}>
        <SKTextLabel
          text={kNotificationDetailsText}
          fontType="medium"
          fontSize={SKFontSize.size18}
          style={CommonStyles.flexOne}
        />
        <SKButton
          type="text"
          icon={SKIconType.cross}
          accessibilityLabel={kClose}
          onPress={close}
          style={CommonStyles.paddingHorizontal12}
        />
      </View>
      <ScrollView bounces={false} style={{maxHeight: height - 300}} contentContainerStyle={styles.text}>
        {Boolean(picture) && (
          <AppImage source={picture} resizeMode="cover" style={[styles.picture, BackgroundColor(SKColors.grey100)]} />
        )}
        <SKTextLabel text={title} shouldParse fontType="medium" />
        <SKTextLabel text={whenNotified(notification)} fontSize={SKFontSize.size12} color={SKColors.grey500} />
        <SKTextLabel text={notificationtext} shouldParse fontSize={SKFontSize.size14} style={CommonStyles.marginTop8} />
      </ScrollView>
      {link !== undefined && <SKButton text={link} onPress={onPressView} style={styles.button} />}
    </View>
  );
}

/**
 * Space left on both sides of the panel: a window 390 wide gives 390 - 2 * 18 = 354. The component
 * reads it while rendering, after the module has loaded, so it may be declared below.
 */
const SIDE = 18;
/**
 * Must come before the style sheet, which uses these values as the module loads.
 */
const {m4, m8, m16} = SKMargin;

const styles = StyleSheet.create({
  panel: {borderRadius: 20, paddingBottom: m16},
  head: {paddingStart: m16, paddingVertical: m8},
  text: {gap: m4, paddingHorizontal: m16, paddingBottom: m8},
  picture: {width: '100%', height: ImageSize(284), borderRadius: m8, marginBottom: m8},
  button: {marginHorizontal: m16, marginTop: m8},
});
