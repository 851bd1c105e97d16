import {type Schema} from '../schema';

/** A code scanned, or a lead typed, while the device was offline. */
export class OfflineLeadModel {
  static readonly schema = {
    name: 'OfflineLead',
    primaryKey: 'token',
    properties: {
      appuserid: 'integer',
      eventid: 'integer',
      token: 'text',
      additionalInfo: 'text?',
      leadform: 'text?',
      /** Of a scan that the back end has, when only the answers still wait. */
      scanid: 'integer?',
      /** In milliseconds. */
      addedon: 'integer',
      failed: {type: 'integer', default: 0},
    },
  } as const satisfies Schema;
}
