import {type RootScreens} from '@/core/navigation/routes';
import {type MenuTabRecord} from '@/core/records/eventRecords';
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

/**
 * The first menu tab of a kind has the plain screen of that kind. Each further one has a screen of its own, which keeps
 * its place.
 */
export function menuScreenOf({tabid, type}: MenuTabRecord, tabs: readonly MenuTabRecord[]): string {
  const screen = mapEventMenuRoutesToDrawer(type);
  const first = tabs.find(tab => mapEventMenuRoutesToDrawer(tab.type) === screen);
  return !first || first.tabid === tabid ? screen : `${screen}/${tabid}`;
}
