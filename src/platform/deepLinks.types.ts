import {type Remove} from './shared.types';

export interface DeepLinksModule {
  /** The link that started the app. */
  launchLink(): Promise<string | undefined>;
  /** Links that are opened while the app runs. */
  onLink(listener: (event: {url: string}) => void): Remove;
}
