import {type CustomRollRecord, type PrinterSettingsRecord} from '@/core/records/deviceRecords';

type Series = NonNullable<PrinterSettingsRecord['brothermodelprefix']>;

/** Rows as pickers want them, with their places as ids. */
const titled = <Title extends string>(titles: readonly Title[]) => titles.map((title, id) => ({id, title}));

/** What is shown, the series, and the name that is stored where that is another one. */
const models: [title: string, prefix: Series, value?: string][] = [
  ['PJ-673', 'PJ'],
  ['PJ-773', 'PJ'],
  ['PJ-883', 'PJ'],
  ['RJ-4040', 'RJ'],
  ['RJ-3050', 'RJ'],
  ['RJ-3150', 'RJ'],
  ['RJ-3050Ai', 'RJ'],
  ['RJ-3150Ai', 'RJ'],
  ['RJ-2050', 'RJ'],
  ['RJ-2140', 'RJ'],
  ['RJ-2150', 'RJ'],
  ['RJ-4250WB', 'RJ'],
  ['RJ-3250WB', 'RJ'],
  ['TD-2120N', 'TD'],
  ['TD-2130N', 'TD'],
  ['TD-2125N', 'TD'],
  ['TD-2125NWB', 'TD'],
  ['TD-2135N', 'TD'],
  ['TD-2135NWB', 'TD'],
  ['TD-4100N', 'TD'],
  ['TD-4420DN', 'TD'],
  ['TD-4520DN', 'TD'],
  ['TD-4550DNWB', 'TD'],
  ['QL-710W', 'QL'],
  ['QL-720NW', 'QL'],
  ['QL-810W/810Wc', 'QL', 'QL-810W'],
  ['QL-820NWB/820NWBc', 'QL', 'QL-820NWB'],
  ['QL-1110NWB/1110NWBc', 'QL', 'QL-1110NWB'],
  ['QL-1115NWB', 'QL'],
  ['PT-E550W', 'PT'],
  ['PT-P750W', 'PT'],
  ['PT-D800W', 'PT'],
  ['PT-E800W', 'PT'],
  ['PT-E850TKW', 'PT'],
  ['PT-P900W', 'PT'],
  ['PT-P950NW', 'PT'],
];

const QLRolls =
  'DieCutW17H54 DieCutW17H87 DieCutW23H23 DieCutW29H42 DieCutW29H90 DieCutW38H90 DieCutW39H48 DieCutW52H29 DieCutW62H29 DieCutW62H60 DieCutW62H75 DieCutW62H100 DieCutW60H86 DieCutW54H29 DieCutW102H51 DieCutW102H152 DieCutW103H164 RollW12 RollW29 RollW38 RollW50 RollW54 RollW62 RollW62RB RollW102 RollW103 DTRollW90 DTRollW102 DTRollW102H51 DTRollW102H152 RoundW12DIA RoundW24DIA RoundW58DIA';

const PTRolls =
  'Width3_5mm Width6mm Width9mm Width12mm Width18mm Width24mm Width36mm WidthHS_5_8mm WidthHS_8_8mm WidthHS_11_7mm WidthHS_17_7mm WidthHS_23_6mm WidthFL_21x45mm WidthHS_5_2mm WidthHS_9_0mm WidthHS_11_2mm WidthHS_21_0mm WidthHS_31_0mm';

/** The label printers that a kiosk can use, with what can be set about them. */
export const PrinterConstants = {
  printerTypes: titled(['Zebra', 'Brother']),
  printerDPIs: [203, 300, 600].map((value, id) => ({id, title: `${value}`, value})),
  badgeRotations: [0, 90, -90, 180].map((value, id) => ({id, title: `${value}°`, value})),
  brotherModels: models.map(([title, prefix, value = title], id) => ({id, title, value, prefix})),
  QLRolls: titled(QLRolls.split(' ')),
  PTRolls: titled(PTRolls.split(' ')),
  CustomRolls: ['Roll', 'DieCut', 'MarkRoll'] as const satisfies CustomRollRecord['rolltype'][],
  CustomRollUnit: titled(['inch', 'mm'] as const),
};
