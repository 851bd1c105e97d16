import * as service from '@sentry/react-native';

import {buildValue} from './buildConfig';
import {type CrashReports} from './crashReports.types';

const dsn = buildValue('SENTRY_DSN');

export const crashReports: CrashReports = {
  start() {
    // Requests carry tokens and names in their addresses, so nothing of them goes along.
    if (dsn) service.init({dsn, sendDefaultPii: false, maxBreadcrumbs: 0, enableAutoPerformanceTracing: false});
  },
  record(title, message) {
    if (!dsn) {
      console.warn(title, message);
      return;
    }
    const error = new Error(message);
    error.name = title;
    service.captureException(error);
  },
  setUser(id) {
    if (dsn) service.setUser(id === undefined ? null : {id});
  },
  setAttribute(name, value) {
    if (dsn) service.setTag(name, value);
  },
};
