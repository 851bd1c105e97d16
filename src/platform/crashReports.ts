/*
 * Passes reports to Sentry when the build names a DSN. Without one, `record` only warns in the
 * console and the other calls do nothing.
 */
import {captureException, init, setTag, setUser} from '@sentry/react-native';

import {buildValue} from './buildConfig';
import {type CrashReports} from './crashReports.types';

const dsn = buildValue('SENTRY_DSN');

export const crashReports: CrashReports = {
  start() {
    // Requests carry tokens and names in their addresses, so nothing of them goes along.
    if (dsn) init({dsn, sendDefaultPii: false, maxBreadcrumbs: 0, enableAutoPerformanceTracing: false});
  },
  record(title, message) {
    if (!dsn) {
      console.warn(title, message);
      return;
    }
    const error = new Error(message);
    // Sentry shows an error's name as its type, so the title heads the report.
    error.name = title;
    captureException(error);
  },
  setUser(id) {
    if (dsn) setUser(id === undefined ? null : {id});
  },
  setAttribute(name, value) {
    if (dsn) setTag(name, value);
  },
};
