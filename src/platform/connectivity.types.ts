import {type Remove} from './shared.types';

export interface Connectivity {
  isConnected: boolean;
  /** Null while it is not known yet. */
  isInternetReachable: boolean | null;
}

export interface ConnectivityModule {
  /** The first report comes soon after the call, the others at every change. */
  onConnectivityChange(listener: (state: Connectivity) => void): Remove;
}
