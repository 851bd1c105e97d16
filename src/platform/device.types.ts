export interface Device {
  /** "android" in the browser too, so that the same rules hold there. */
  platformName: 'android';
  /** Stays the same as long as the app is installed. */
  uniqueId: string;
  appName: string;
  bundleId: string;
  version: string;
  buildNumber: string;
  deviceName: string;
  deviceType: string;
  systemVersion: string;
  isTablet: boolean;
}
