/*
 * Puts the side menu together from the side bar, the profile, the list of entries and the ads, and
 * gives the first three one way to open a screen. Entries and the message count come from
 * `useMenuEntries`, the rest from the store, the theme and the drawer's status. Two conditions
 * hold drawing back: the whole menu can wait for a later pass, and the ads are there only while
 * the menu shows.
 */
import {type DrawerContentComponentProps, useDrawerStatus} from '@react-navigation/drawer';
import {useCallback, useContext, useDeferredValue, useEffect} from 'react';
import {StyleSheet, View} from 'react-native';
import {SafeAreaView} from 'react-native-safe-area-context';

import {NotificationService} from '@/app/services/NotificationService';
import {CommonStyles} from '@/core/theme/CommonStyles';
import {BackgroundColor, SKColors} from '@/core/theme/SKColors';
import {ThemeContext} from '@/core/theme/ThemeContext';
import {selHasUserFeature} from '@/state/appEvent/appEventSelectors';
import {selIsLoggedIn, selUserId} from '@/state/appUser/appUserSelectors';
import {useAppSelector} from '@/state/hooks';
import {useSelectedScreen} from '@/ui/navigation/useSelectedScreen';
import {DrawerMenuList} from './DrawerMenuList';
import {DrawerProfile} from './DrawerProfile';
import {DrawerSideBar} from './DrawerSideBar';
import {SideMenuAds} from './SideMenuAds';
import {type MenuEntry, useMenuEntries} from './useMenuEntries';

/** The event's side menu. */
export function DrawerMenu({navigation}: DrawerContentComponentProps) {
  const {landscape} = useContext(ThemeContext);
  // Beside the screens of a wide window the menu always shows, whatever its status says.
  const isShown = useDrawerStatus() === 'open' || landscape;
  // Out of sight it is drawn after the dashboard, which it would otherwise hold up.
  const isDue = useDeferredValue(true, landscape);
  const {navigateToMenuItem} = useSelectedScreen();
  const {entries, messages} = useMenuEntries();
  // Reduced to a boolean inside the selector, so a new feature object with the same answer doesn't
  // redraw the menu.
  const hasUsers = useAppSelector(state => Boolean(selHasUserFeature(state)));
  const hasNotifications = useAppSelector(state => Boolean(selHasUserFeature(state)?.notifications));
  const isLoggedIn = useAppSelector(selIsLoggedIn);
  const userId = useAppSelector(selUserId);

  // `hasNotifications` isn't read here but belongs to the list: when the event's feature goes on
  // or off, the user is registered again. Guests are left out.
  useEffect(() => {
    if (isLoggedIn && userId) void NotificationService.setUserId(userId);
  }, [isLoggedIn, userId, hasNotifications]);

  // Closes first and navigates second, an order that the test checks. The callback stays the same
  // between draws as long as both of its sources do.
  const open = useCallback(
    ({type, tabid}: MenuEntry) => {
      navigation.closeDrawer();
      // Beside a wide window's screens, another one can be opened before the menu has moved on.
      navigateToMenuItem(type, tabid, undefined, false, {pop: true});
    },
    [navigation, navigateToMenuItem],
  );

  // Has to stay below the hooks, which React needs in the same order at every draw. The effect
  // above therefore runs even while nothing is drawn.
  if (!isDue) return null;
  // With users the profile is the topmost part, so the area leaves out the top inset; without them
  // the list comes first and needs it.
  return (
    <View style={[CommonStyles.flexOne, CommonStyles.flexRow, BackgroundColor()]}>
      <DrawerSideBar onOpen={open} />
      <SafeAreaView edges={hasUsers ? ['bottom'] : ['top', 'bottom']} style={CommonStyles.flexOne}>
        {hasUsers && <DrawerProfile messages={messages} onOpen={open} />}
        <DrawerMenuList entries={entries} onOpen={open} />
        {isShown && <SideMenuAds />}
      </SafeAreaView>
      <View style={[styles.divider, BackgroundColor(SKColors.grey10)]} />
    </View>
  );
}

const styles = StyleSheet.create({divider: {width: 2}});
