import {type GesturesModule} from './gestures.types';

// A phone has fingers: neither a wheel nor keys have to stand in for them.
export const useWheelZoom: GesturesModule['useWheelZoom'] = () => {};

export const useGestureKey: GesturesModule['useGestureKey'] = () => {};

export const isDragOfList: GesturesModule['isDragOfList'] = () => false;
