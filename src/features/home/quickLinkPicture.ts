import {parseJson} from '@/core/common/parseJson';
import {type MenuTabRecord} from '@/core/records/eventRecords';
import {images, pictureOf} from '@/core/theme/images';

/** The app's own picture for a kind of menu entry. */
export const ownPicture = (type: string, isDarkMode: boolean) =>
  (isDarkMode ? pictureOf(images.quicklinks.dark, type) : undefined) ?? pictureOf(images.quicklinks, type);

/** The icon that the event gives an entry for an appearance, if any. */
export const givenIcon = ({quicklinkicon, dark_quicklinkicon}: MenuTabRecord, isDarkMode: boolean) =>
  (isDarkMode ? dark_quicklinkicon : quicklinkicon) || undefined;

type Backgrounds = Record<string, {backgroundimagespath?: string; darkbackgroundimagespath?: string} | undefined>;

/** The picture that fills an entry's tile: a path on the server, or one of the app's own. */
export function tilePicture(menu: MenuTabRecord, isDarkMode: boolean, gridSize = 0): string | number | undefined {
  const own = ownPicture(menu.type, isDarkMode);
  if (menu.backgroundimages) {
    const entry = parseJson<Backgrounds>(menu.backgroundimages)?.[gridSize];
    return (isDarkMode ? entry?.darkbackgroundimagespath : entry?.backgroundimagespath) || own;
  }
  const icon = givenIcon(menu, isDarkMode);
  // A drawn icon doesn't fill a tile.
  return icon && !icon.startsWith('{') ? icon : own;
}
