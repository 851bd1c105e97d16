/*
 * Answers from the Expo config's `extra.build`, read once at load.
 */
import Constants from 'expo-constants';

import {type BuildConfigModule} from './buildConfig.types';

const values: Record<string, string | undefined> = Constants.expoConfig?.extra?.build ?? {};

export const buildValue: BuildConfigModule['buildValue'] = key => values[key];
