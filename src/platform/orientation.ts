/*
 * Holds the screen upright or frees it for every direction; the later call replaces the earlier
 * lock.
 */
import {lockAsync, OrientationLock} from 'expo-screen-orientation';

import {type OrientationModule} from './orientation.types';

export const lockPortrait: OrientationModule['lockPortrait'] = () => lockAsync(OrientationLock.PORTRAIT_UP);

export const allowAllOrientations: OrientationModule['allowAllOrientations'] = () => lockAsync(OrientationLock.ALL);
