/*
 * Leaves screen motion to the system: nothing is drawn ahead or wrapped.
 */
import {type ScreenMotionModule} from './screenMotion.types';

export const drawsAhead: ScreenMotionModule['drawsAhead'] = false;

export const moveScreen: ScreenMotionModule['moveScreen'] = undefined;

export const holdScreen: ScreenMotionModule['holdScreen'] = undefined;
