import {type OrientationModule} from './orientation.types';

// The window decides; a browser lets no page turn it.
export const lockPortrait: OrientationModule['lockPortrait'] = async () => {};

export const allowAllOrientations: OrientationModule['allowAllOrientations'] = async () => {};
