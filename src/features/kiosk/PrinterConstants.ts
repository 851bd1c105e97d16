/*
 * Holds the choices for the printer screens as plain lists. The kinds and units of custom rolls
 * are checked against the record's type and keep their literal types, so an entry can be stored in
 * the record without a cast.
 */
import {type CustomRollRecord} from '@/core/records/deviceRecords';
import {brotherModelNames} from '@/platform/printers/brotherModels';

/**
 * Split at single blanks further down, so a doubled blank or a line break in here would become
 * part of the choices.
 */
const QLRolls =
  'DieCutW17H54 DieCutW17H87 DieCutW23H23 DieCutW29H42 DieCutW29H90 DieCutW38H90 DieCutW39H48 DieCutW52H29 DieCutW62H29 DieCutW62H60 DieCutW62H75 DieCutW62H100 DieCutW60H86 DieCutW54H29 DieCutW102H51 DieCutW102H152 DieCutW103H164 RollW12 RollW29 RollW38 RollW50 RollW54 RollW62 RollW62RB RollW102 RollW103 DTRollW90 DTRollW102 DTRollW102H51 DTRollW102H152 RoundW12DIA RoundW24DIA RoundW58DIA';

/**
 * The same rule of one blank between names holds here; underscores belong to the names.
 */
const PTRolls =
  'Width3_5mm Width6mm Width9mm Width12mm Width18mm Width24mm Width36mm WidthHS_5_8mm WidthHS_8_8mm WidthHS_11_7mm WidthHS_17_7mm WidthHS_23_6mm WidthFL_21x45mm WidthHS_5_2mm WidthHS_9_0mm WidthHS_11_2mm WidthHS_21_0mm WidthHS_31_0mm';

/** The label printers that a kiosk can use, with what can be set about them. */
export const PrinterConstants = {
  printerTypes: ['Zebra', 'Brother'],
  printerDPIs: [203, 300, 600],
  badgeRotations: [0, 90, -90, 180],
  brotherModels: brotherModelNames,
  QLRolls: QLRolls.split(' '),
  PTRolls: PTRolls.split(' '),
  CustomRolls: ['Roll', 'DieCut', 'MarkRoll'] satisfies CustomRollRecord['rolltype'][],
  CustomRollUnit: ['inch', 'mm'] satisfies CustomRollRecord['unit'][],
};
