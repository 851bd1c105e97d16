type BrotherSeries = 'PJ' | 'RJ' | 'TD' | 'QL' | 'PT';

export interface BrotherModel {
  name: string;
  series: BrotherSeries;
  /** Dots per inch. */
  dpi: number;
  /** Dots side by side in the print head. */
  head: number;
  /** Empty bytes that end a badge which was cut short. */
  zeros: number;
  /** What the staff should know before the event. */
  advice?: string;
}

const UNTRIED = 'This model has not been tried yet: print a badge before the event.';
const ON_SHEETS = 'This model prints each badge on a sheet of A4.';
const BY_USB = 'This model may print nothing over the network: connect it by USB.';

/** Name, dots per inch, dots of the head, empty bytes. */
const models: [name: string, dpi: number, head: number, zeros: number, advice?: string][] = [
  ['PJ-673', 300, 2400, 700, ON_SHEETS],
  ['PJ-773', 300, 2400, 700, ON_SHEETS],
  ['PJ-883', 300, 2400, 700, ON_SHEETS],
  ['RJ-4040', 203, 832, 350],
  ['RJ-3050', 203, 576, 350],
  ['RJ-3150', 203, 576, 350],
  ['RJ-3050Ai', 203, 576, 350, UNTRIED],
  ['RJ-3150Ai', 203, 576, 350, UNTRIED],
  ['RJ-2050', 203, 432, 200],
  ['RJ-2140', 203, 432, 200],
  ['RJ-2150', 203, 432, 200],
  ['RJ-4250WB', 203, 832, 350, UNTRIED],
  ['RJ-3250WB', 203, 576, 350, UNTRIED],
  ['TD-2120N', 203, 448, 200],
  ['TD-2130N', 300, 672, 200],
  ['TD-2125N', 203, 448, 200],
  ['TD-2125NWB', 203, 448, 200],
  ['TD-2135N', 300, 672, 200],
  ['TD-2135NWB', 300, 672, 200],
  ['TD-4100N', 300, 1296, 350, UNTRIED],
  ['TD-4420DN', 203, 832, 350],
  ['TD-4520DN', 300, 1280, 350],
  ['TD-4550DNWB', 300, 1280, 350],
  ['QL-710W', 300, 720, 200],
  ['QL-720NW', 300, 720, 200],
  ['QL-810W', 300, 720, 400],
  ['QL-820NWB', 300, 720, 400],
  ['QL-1110NWB', 300, 1296, 350],
  ['QL-1115NWB', 300, 1296, 350],
  ['PT-E550W', 180, 128, 100],
  ['PT-P750W', 180, 128, 100],
  ['PT-D800W', 360, 560, 200, UNTRIED],
  ['PT-E800W', 360, 560, 200, UNTRIED],
  ['PT-E850TKW', 360, 560, 200, BY_USB],
  ['PT-P900W', 360, 560, 200],
  ['PT-P950NW', 360, 560, 200],
];

export const brotherModelNames = models.map(([name]) => name);

/** Printers add letters for their variants: the longest name that theirs begins with is their model. */
export function brotherModel(name: string): BrotherModel | undefined {
  const fits = models.filter(([known]) => name.startsWith(known)).sort((a, b) => b[0].length - a[0].length);
  if (!fits.length) return undefined;
  const [known, dpi, head, zeros, advice] = fits[0];
  return {name: known, series: known.slice(0, 2) as BrotherSeries, dpi, head, zeros, advice};
}
