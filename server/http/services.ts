import {type Call} from './Call';

export type Run = (call: Call) => unknown;

export interface Service {
  run: Run;
  /** guest: also without a session; signIn: a session is not even looked at. */
  access: 'session' | 'guest' | 'signIn';
}

/** Scripted services by method and path, such as "GET get_common/users". */
export type Services = Record<string, Run | Service>;

export const guest = (run: Run): Service => ({run, access: 'guest'});
export const signIn = (run: Run): Service => ({run, access: 'signIn'});
