import {hasScreen, type RootScreens} from '@/core/navigation/routes';
import {mapEventMenuRoutesToDrawer} from '@/state/dictionaries/mapEventMenuRoutesToDrawer';

/** Menu types that open a screen of their own over the menu's screens. */
export const screensOverMenu = {
  notes: 'Notes',
  notifications: 'Notifications',
  bookmarks: 'Bookmark',
  scan: 'Scanner',
  communitycategory: 'CommunityDetails',
  taviskai: 'AISearch',
} as const satisfies Record<string, keyof RootScreens>;

export function isOverMenu(type: string): type is keyof typeof screensOverMenu {
  return Object.hasOwn(screensOverMenu, type);
}

/** Whether the app can open a menu entry of this type; others are not offered. */
export function hasMenuScreen(type: string): boolean {
  return hasScreen(isOverMenu(type) ? screensOverMenu[type] : mapEventMenuRoutesToDrawer(type));
}
