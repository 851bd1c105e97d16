import {type HudMode} from '@/core/records/apiRecords';
import {type UserAccessRecord} from '@/core/records/eventRecords';

interface UserAccess {
  isConnected: boolean;
  sessionToken: string | undefined;
  userId: number | undefined;
  userIsAdmin: boolean | undefined;
  userAccess: UserAccessRecord | undefined;
  /** Installed once the background services run; earlier requests show no indicator. */
  toggleHud: ((show: boolean, mode: HudMode) => void) | undefined;
}

/** The connection and the signed-in user's session, for code without access to the store. */
export const userAccess: UserAccess = {
  isConnected: true,
  sessionToken: undefined,
  userId: undefined,
  userIsAdmin: undefined,
  userAccess: undefined,
  toggleHud: undefined,
};
