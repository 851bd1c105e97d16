/*
 * Works out which admin tools the current user gets. It lists every tool with its condition,
 * label, icon and screen, then keeps those whose condition holds. `DrawerSideBar` uses only the
 * length, to decide whether to offer managing at all.
 */
import {LanguageText} from '@/core/language/LanguageText';
import {type RootScreens} from '@/core/navigation/routes';
import {SKIconType} from '@/core/theme/SKIconType';
import {selMenuUserAccess} from '@/state/appEvent/appEventSelectors';
import {selIsAdmin} from '@/state/appUser/appUserSelectors';
import {useAppSelector} from '@/state/hooks';

/**
 * `isOffered` may be undefined, for instance when there is no access record; the filter treats
 * that like false.
 */
type AdminTool = {isOffered?: boolean; label: string; icon: SKIconType; screen: keyof RootScreens};

/** The organiser's tools that the user may use. */
export function useAdminTools(): AdminTool[] {
  const isAdmin = useAppSelector(selIsAdmin);
  const access = useAppSelector(state => selMenuUserAccess(state, {menu: 'adminfeatures'}));
  const printsPdf = useAppSelector(state => state.appEvent.eventInfo?.settings?.custom_settings.enable_kiosk_jspdf);
  const {kManageAttendees, kSessionCheckins, kPushNotifications, kKioskModeText} = LanguageText.dynamic;
  // Push notifications depend on the admin role, the other three on flags of the access record.
  // The kiosk tool is one entry with two possible screens, picked by the event's setting.
  const tools: AdminTool[] = [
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
      isOffered: isAdmin,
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
  // Gives a new array at every render, so it is unsuitable as an effect's dependency.
  return tools.filter(({isOffered}) => isOffered);
}
