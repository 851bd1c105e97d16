import {DrawerActions, StackActions} from '@react-navigation/native';

import {getCleanfileName} from '@/core/common/fileHelpers';
import {isHavingContent, withScheme} from '@/core/common/text';
import {APP_CONFIGS} from '@/core/constants/appConstants';
import {devLog} from '@/core/devLog';
import {canOpenAddress, openAddress, openLocalFile} from '@/platform/openAddress';
import {isAtKiosk} from './isAtKiosk';
import {type NavigateOptions, navigateWith, navigationRef, pushWith} from './navigationRef';
import {type ParamsOf, type RootScreens} from './routes';

function outermostStack() {
  return navigationRef.isReady() ? navigationRef.getRootState() : undefined;
}

const canMove = () => navigationRef.isReady() && !isAtKiosk();

/** Moves the user from code that is not a screen. Without a navigator, and at a kiosk, no screen is opened. */
export class NavigationUtil {
  static navigate<Name extends keyof RootScreens>(
    name: Name,
    ...[params, options]: [...ParamsOf<Name>, options?: NavigateOptions]
  ): void {
    if (canMove()) navigateWith(navigationRef, name, params, options as NavigateOptions);
  }

  static push<Name extends keyof RootScreens>(name: Name, ...[params]: ParamsOf<Name>): void {
    if (canMove()) pushWith(navigationRef, name, params);
  }

  /** Returns to the open screen of that name whose parameters have the same value under `key`, or adds one. */
  static pushOrNavigate<Name extends keyof RootScreens>(
    name: Name,
    params: RootScreens[Name] & object,
    key: keyof (RootScreens[Name] & object),
  ): void {
    const root = outermostStack();
    if (!root || !canMove()) return;
    const valueIn = (record: object | undefined) =>
      (record as Record<PropertyKey, unknown> | undefined)?.[key] ?? undefined;
    const index = root.routes.findLastIndex(route => route.name === name && valueIn(route.params) === valueIn(params));
    if (index < 0) return pushWith(navigationRef, name, params);
    const above = root.routes.length - 1 - index;
    if (above) navigationRef.dispatch({...StackActions.pop(above), target: root.key});
    navigateWith(navigationRef, name, params);
  }

  static goBack(): void {
    if (navigationRef.isReady() && navigationRef.canGoBack()) navigationRef.goBack();
  }

  /** Back to the first screen of the outermost stack. */
  static goToFirstScreen(): void {
    const root = outermostStack();
    if (root) navigationRef.dispatch({...StackActions.popToTop(), target: root.key});
  }

  /** Shuts the event's menu, also below other screens: those that it opens at its edge leave it open. */
  static closeMenu(): void {
    const menu = outermostStack()?.routes.find(({name}) => name === 'Home')?.state;
    if (menu?.key) navigationRef.dispatch({...DrawerActions.closeDrawer(), target: menu.key});
  }

  /** Opens a web, mail or phone address outside the app and tells whether it was opened. */
  static async openURL(url: string | null | undefined): Promise<boolean | undefined> {
    if (!url || !isHavingContent(url)) return false;
    const address = withScheme(url);
    try {
      // Android hides other apps from the question but opens them all the same.
      const isUsual = APP_CONFIGS.isAndroid && /^(mailto:|https:\/\/)/.test(address);
      return (await canOpenAddress(address)) || isUsual ? await openAddress(address) : false;
    } catch (error) {
      devLog('An address could not be opened', error);
      return undefined;
    }
  }

  /** Shows a local file in another app, or in the app's own web view when no app takes it. */
  static async openFile(uri: string, displayName?: string): Promise<void> {
    try {
      await openLocalFile(uri, displayName);
    } catch {
      const params = {title: displayName ?? getCleanfileName(uri), source: {uri}};
      NavigationUtil.navigate('Common', {screen: 'Weblink', params});
    }
  }
}
