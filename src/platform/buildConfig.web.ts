import Constants from 'expo-constants';

import {type BuildConfigModule} from './buildConfig.types';

declare global {
  interface Window {
    /** Written into the page by the server that serves it, so that one build works at every address. */
    __BUILD__?: Record<string, string | undefined>;
  }
}

const bundled: Record<string, string | undefined> = Constants.expoConfig?.extra?.build ?? {};

export const buildValue: BuildConfigModule['buildValue'] = key => window.__BUILD__?.[key] ?? bundled[key];
