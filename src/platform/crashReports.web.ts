import {type CrashReports} from './crashReports.types';

/** What would have been sent, for tests to look at. */
export const recordedReports: {title: string; message: string}[] = [];

export const crashReports: CrashReports = {
  start() {
    recordedReports.length = 0;
  },
  record(title, message) {
    recordedReports.push({title, message});
    console.warn(title, message);
  },
  setUser() {},
  setAttribute() {},
};
