import {type GesturesModule} from './gestures.types';

export declare const useWheelZoom: GesturesModule['useWheelZoom'];
export declare const useGestureKey: GesturesModule['useGestureKey'];
