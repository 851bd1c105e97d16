/*
 * Renders the narrow coloured bar of the side menu: the user's badge, the event's name and a
 * column of buttons. Each button is described as plain data, or as a falsy value when it does not
 * apply, and the rendering step skips the falsy ones. What applies depends on the event's user
 * features, the login, the admin tools and the support setting, all read from the store or from
 * hooks before the list is built.
 */
import {StyleSheet} from 'react-native';
import {SafeAreaView} from 'react-native-safe-area-context';

import {LanguageText} from '@/core/language/LanguageText';
import {SKMargin} from '@/core/theme/sizes';
import {BackgroundColor, colorOnTheme, SKColors} from '@/core/theme/SKColors';
import {SKIconType} from '@/core/theme/SKIconType';
import {buildValue} from '@/platform/buildConfig';
import {selHasAdminFeature, selHasUserFeature, selShowSupport} from '@/state/appEvent/appEventSelectors';
import {selIsLoggedIn, selUnreadNotificationCount, selUserInfo} from '@/state/appUser/appUserSelectors';
import {useAppSelector} from '@/state/hooks';
import {DrawerBadge} from './DrawerBadge';
import {DrawerButton, type DrawerButtonProps} from './DrawerButton';
import {DrawerEventName} from './DrawerEventName';
import {useAdminTools} from './useAdminTools';
import {type MenuEntry} from './useMenuEntries';

/** The strip along the edge of the menu, in the event's colour, with what users need all the time. */
export function DrawerSideBar({onOpen}: {onOpen: (entry: MenuEntry) => void}) {
  const features = useAppSelector(selHasUserFeature);
  const isLoggedIn = useAppSelector(selIsLoggedIn);
  const user = useAppSelector(selUserInfo);
  // The hook is called on a line of its own so that it runs at every render; placed behind the
  // `&&` below, it could be skipped and break React's order of hooks.
  const hasAdminTools = useAdminTools().length > 0;
  const hasAdminFeature = useAppSelector(selHasAdminFeature) && hasAdminTools;
  // Switching needs more than one event, and is not offered when the build sets `MR_EVENT_ID`.
  const hasSeveralEvents = useAppSelector(({appUser}) => appUser.eventCount > 1) && !buildValue('MR_EVENT_ID');
  const hasSupport = useAppSelector(selShowSupport);
  const unreadSupport = useAppSelector(state => state.appSettings.supportUnreadCount);
  const unreadAlerts = useAppSelector(selUnreadNotificationCount);
  const {kNotesText, kAlerts, kManageText, kSwitch, kSupport, kSettings} = LanguageText.dynamic;
  const {editPencil2, notification, gear, switcher, questionCircle} = SKIconType;

  // The order here is the order on screen. Managing and switching share one button and one route:
  // an admin with at least one tool sees the gear, even with several events, and others see the
  // switcher. Support leads admins to the list of chats and other users to a single chat. Without
  // `features` only support and settings can appear. The route doubles as the React key, so no two
  // entries may lead to the same one.
  const buttons: (DrawerButtonProps | false | undefined)[] = [
    features?.notes && {icon: editPencil2, text: kNotesText, route: 'Notes', needLogin: true},
    features?.notifications && {
      icon: notification,
      text: kAlerts,
      badge: unreadAlerts,
      route: 'Notifications',
      needLogin: true,
    },
    isLoggedIn &&
      features &&
      (hasAdminFeature || hasSeveralEvents) && {
        icon: hasAdminFeature ? gear : switcher,
        text: hasAdminFeature ? kManageText : kSwitch,
        route: 'SwitchEvent',
        needLogin: true,
      },
    hasSupport && {
      icon: questionCircle,
      text: kSupport,
      badge: unreadSupport,
      route: user?.isadmin ? 'SupportChatList' : 'SupportChat',
    },
    !features && {icon: gear, text: kSettings, route: 'UserSettings'},
  ];

  return (
    <SafeAreaView edges={['top', 'bottom']} style={[styles.bar, BackgroundColor(SKColors.theme)]}>
      {features && user && <DrawerBadge user={user} onOpen={onOpen} />}
      <DrawerEventName />
      {buttons.map(
        button => button && button.route && <DrawerButton key={button.route} {...button} textColor={colorOnTheme()} />,
      )}
    </SafeAreaView>
  );
}

/**
 * `SideMenuAds` subtracts the same 64 from the menu's width, so both numbers must change together.
 */
const styles = StyleSheet.create({
  bar: {width: 64, alignItems: 'center', gap: SKMargin.m12, paddingVertical: SKMargin.m12},
});
