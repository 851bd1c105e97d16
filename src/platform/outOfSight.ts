/*
 * Makes a view transparent and untouchable, while its layout stays.
 */
import {type OutOfSight} from './outOfSight.types';

export const outOfSight: OutOfSight = {opacity: 0, pointerEvents: 'none', zIndex: -1};
