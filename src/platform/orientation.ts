import {type OrientationModule} from './orientation.types';

export declare const lockPortrait: OrientationModule['lockPortrait'];
export declare const allowAllOrientations: OrientationModule['allowAllOrientations'];
export declare const onOrientationChange: OrientationModule['onOrientationChange'];
