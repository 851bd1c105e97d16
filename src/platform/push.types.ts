import {type Remove} from './shared.types';

/** The data that the back end put into a push. */
export type PushData = Record<string, unknown>;

export interface Push {
  /** Whether this build has a push service at all. Without one nothing may be offered that depends on it. */
  isAvailable: boolean;
  /** Starts the service once per launch; nothing is collected before `setConsent(true)`. */
  start(): void;
  setConsent(isGiven: boolean): void;
  login(userId: string): void;
  logout(): void;
  addAlias(label: string, id: string): void;
  removeAlias(label: string): void;
  addTag(key: string, value: string): void;
  hasPermission(): Promise<boolean>;
  /** Asks the system; with `openSettings` a refusal for good leads to the system's settings. */
  requestPermission(openSettings: boolean): Promise<boolean>;
  optIn(): void;
  optOut(): void;
  isOptedIn(): Promise<boolean>;
  /** Removes the app's notices from the system's tray. */
  clearNotices(): void;
  /** Reports tapped pushes, the one that started the app too. */
  onOpened(listener: (data: PushData) => void): Remove;
}
