/** The state of the phone around the app, and what the app did to it. */
export const device = {
  androidId: 'a1b2c3',
  colorScheme: 'light' as 'light' | 'dark',
  navigationButtons: 'dark' as 'light' | 'dark',
  /** The link by which the app starts. */
  link: undefined as string | undefined,
  network: {
    type: 'wifi',
    isConnected: true,
    isInternetReachable: true,
    isWifiEnabled: true,
    details: {ipAddress: '192.168.0.7', isConnectionExpensive: false},
  },
  /** Addresses that other apps were asked to open. */
  opened: [] as string[],
  shared: [] as object[],
  toasts: [] as string[],
  dialogs: [] as object[],
  clipboard: '',
  /** Whether the user allows exact alarms, which Android denies at first. */
  ringsOnTime: false,
  /** What the user has allowed. */
  permissions: new Set(['Permissions', 'CalendarPermissions']),
  calendar: new Map<string, object>(),
  /** What the system is to ring at its time. */
  reminders: new Map<string, {content: object; date: number}>(),
  /** What the camera or the gallery gives next. */
  photos: [] as {path: string; isUnheard: boolean}[],
  /** The system needs the memory for the camera, and will end the app. */
  isCameraOpen: false,
  wasLeft: false,
};
