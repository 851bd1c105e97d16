import {type LayoutDirectionModule} from './layoutDirection.types';

export declare const isRTL: LayoutDirectionModule['isRTL'];
export declare const forceRTL: LayoutDirectionModule['forceRTL'];
export declare const restartApp: LayoutDirectionModule['restartApp'];
