import {type QuickLinkSettingsRecord} from '@/core/records/eventRecords';

/** From here on there is room for the columns of a tablet. */
const WIDE = 700;

type QuickLinkGrid = {
  columns: number;
  /** Of a cell, with the margins of its tile. */
  width: number;
  /** Wide tiles, one or two a line. */
  isRow: boolean;
};

/** How the tiles of the quick links are laid out in a window. */
export function quickLinkGrid(
  windowWidth: number,
  margin: number,
  {grid_size}: QuickLinkSettingsRecord = {},
): QuickLinkGrid {
  const size = Number(grid_size) || 4;
  const columns = windowWidth > WIDE ? 6 : size;
  return {columns, width: Math.floor((windowWidth - 2 * margin) / columns), isRow: windowWidth < WIDE && size <= 2};
}
