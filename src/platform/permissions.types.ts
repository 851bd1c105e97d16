/** "gallery" counts as granted where the system asks for nothing. With "alarm" reminders ring at their minute. */
export type DevicePermission = 'camera' | 'audio' | 'location' | 'gallery' | 'alarm';

/** "denied" may be asked for, "blocked" only changes in the system's settings. */
export type PermissionStatus = 'granted' | 'limited' | 'denied' | 'blocked' | 'unavailable';

export interface PermissionsModule {
  /** Reads the status without asking the user. */
  checkPermission(permission: DevicePermission): Promise<PermissionStatus>;
  /**
   * Asks the user. `explain` runs before the system's own question when the user refused it before; when it answers
   * false, nothing more is asked.
   */
  requestPermission(permission: DevicePermission, explain?: () => Promise<boolean>): Promise<PermissionStatus>;
}
