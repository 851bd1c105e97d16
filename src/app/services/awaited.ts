/** Stands in for services that are still being written, so that the rest runs. Imports move to them as they arrive. */
export class NotificationService {
  static pushOpted = false;
  static logout(): void {}
  static clearPendingNotification(): void {}
  static async configureMeetingReminders(_clearAll = false): Promise<void> {}
}

export class DeeplinkService {}

export function performWithNetworkingStatusCheck(action: () => void, _options?: {ignoreVisibility?: boolean}): void {
  action();
}

export const fetchEventFormById = async (_formid: number): Promise<string | undefined> => undefined;
export const fetchCategoryList = async (): Promise<[]> => [];
