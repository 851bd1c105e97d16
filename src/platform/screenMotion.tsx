import {type ScreenMotionModule} from './screenMotion.types';

export const moveScreen: ScreenMotionModule['moveScreen'] = undefined;
