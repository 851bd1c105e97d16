import {EVENT_CONSTANTS} from '@/core/constants/appConstants';
import * as letterShift from './letterShift';

/** Writes an e-mail address as the back end writes other people's. */
export function cipherMe(text: string): string {
  return letterShift.cipherMe(text, EVENT_CONSTANTS.ecik);
}

export function decipherMe(text: string): string {
  return letterShift.decipherMe(text, EVENT_CONSTANTS.ecik);
}
