/*
 * Draws a button for each organiser's tool that the user may use and whose screen exists, and
 * nothing at all when no tool is left. Rights come from two places: the `access` record passed in,
 * and the admin flag that `NetworkAPI` holds. Labels, rights and screens are put together anew at
 * each drawing, then filtered, and a press navigates to the tool's screen.
 */
import {useContext} from 'react';
import {StyleSheet, View} from 'react-native';

import {NetworkAPI} from '@/core/http/NetworkAPI';
import {LanguageText} from '@/core/language/LanguageText';
import {hasScreen, type RootScreens} from '@/core/navigation/routes';
import {type AdminFeaturesRecord} from '@/core/records/eventRecords';
import {CommonStyles} from '@/core/theme/CommonStyles';
import {SKFontSize, SKMargin} from '@/core/theme/sizes';
import {BackgroundColor, BorderColor, SKColors} from '@/core/theme/SKColors';
import {iconStringForText, SKIconType} from '@/core/theme/SKIconType';
import {ThemeContext} from '@/core/theme/ThemeContext';
import {CustomButton} from '@/core/ui/CustomButton';
import {SKTextLabel} from '@/core/ui/SKTextLabel';
import {useAppSelector} from '@/state/hooks';
import {useRootNavigation} from '@/ui/navigation/useRootNavigation';

/**
 * `isOffered` may be undefined, as when there is no access record, and then counts as not offered.
 * `screen` is also the button's key, so two tools offered together must not share one.
 */
type Tool = {isOffered?: boolean; label: string; icon: SKIconType; screen: keyof RootScreens};

/** The organiser's tools that the user may use. */
export function AdminActions({access}: {access: AdminFeaturesRecord | null | undefined}) {
  // The value isn't needed, but reading the context draws the buttons anew when the theme changes:
  // their colours are fetched during drawing.
  useContext(ThemeContext);
  const {navigate} = useRootNavigation();
  // Decides only which of the two kiosk screens opens; whether the kiosk tool is offered depends
  // on the access record.
  const printsPdf = useAppSelector(state => state.appEvent.eventInfo?.settings?.custom_settings.enable_kiosk_jspdf);
  const {kAdminTool, kManageAttendees, kSessionCheckins, kPushNotifications, kKioskModeText} = LanguageText.dynamic;

  // Push notifications go by the admin flag, the other three by their own member of `access`. The
  // flag lies outside the store, so a change to it shows only at the next drawing.
  const tools: Tool[] = [
    {
      isOffered: access?.manageattendees_adminfeature,
      label: kManageAttendees,
      icon: SKIconType.users,
      screen: 'AttendeeCheckin',
    },
    {
      isOffered: access?.sessioncheckins_adminfeature,
      label: kSessionCheckins,
      icon: SKIconType.userCheckin,
      screen: 'SessionScanning',
    },
    {
      isOffered: NetworkAPI.userAccess.userIsAdmin,
      label: kPushNotifications,
      icon: SKIconType.notification,
      screen: 'NotificationManagement',
    },
    {
      isOffered: access?.kioskmode_adminfeature,
      label: kKioskModeText,
      icon: SKIconType.webview,
      screen: printsPdf ? 'KioskScanJSPdf' : 'KioskScan',
    },
  ];
  // Both conditions must hold. With only `kioskmode_adminfeature` set and no admin flag, one
  // button remains, provided its screen exists.
  const offered = tools.filter(({isOffered, screen}) => isOffered && hasScreen(screen));
  // Leaves out the heading too. This return has to stay below the hooks, which must run at every
  // drawing.
  if (offered.length === 0) return null;

  return (
    <View style={styles.tools}>
      <SKTextLabel text={kAdminTool} fontType="medium" accessibilityRole="header" />
      {offered.map(({label, icon, screen}) => (
        <CustomButton
          key={screen}
          onPress={() => navigate(screen as 'AttendeeCheckin')}
          style={[CommonStyles.flexRow, CommonStyles.alignCenter, styles.tool, BackgroundColor(), BorderColor()]}
        >
          <SKTextLabel
            text={iconStringForText(icon)}
            fontFamily="icon"
            fontSize={SKFontSize.size20}
            color={SKColors.theme}
          />
          <SKTextLabel text={label} numberOfLines={2} style={CommonStyles.flexOne} />
          <SKTextLabel
            text={iconStringForText(SKIconType.chevronRight)}
            fontFamily="icon"
            fontSize={SKFontSize.size12}
            color={SKColors.grey300}
          />
        </CustomButton>
      ))}
    </View>
  );
}

/**
 * A tool has a least height, not a fixed one, so that a label of two lines can make it grow.
 */
const styles = StyleSheet.create({
  tools: {gap: SKMargin.m8, marginBottom: SKMargin.m24},
  tool: {minHeight: 56, paddingHorizontal: SKMargin.m16, gap: SKMargin.m12, borderWidth: 1, borderRadius: 8},
});
