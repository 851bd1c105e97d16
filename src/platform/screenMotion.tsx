import {type ScreenMotionModule} from './screenMotion.types';

export const moveScreen: ScreenMotionModule['moveScreen'] = undefined;

export const holdScreen: ScreenMotionModule['holdScreen'] = undefined;
