import {type Schema} from '../schema';

/** A code scanned, a card photographed or a lead typed, until the back end has it. */
export class OfflineLeadModel {
  static readonly schema = {
    name: 'OfflineLead',
    primaryKey: 'token',
    properties: {
      appuserid: 'integer',
      eventid: 'integer',
      /** Of a scanned code it names the owner as well: colleagues who share the device can meet the same visitor. */
      token: 'text',
      additionalInfo: 'text?',
      leadform: 'text?',
      /** The answers that the form had opened with. */
      opened: 'text?',
      /** Of a card that nobody has read yet. */
      photo: 'text?',
      /** Of a scan that the back end has, when only the answers still wait. */
      scanid: 'integer?',
      /** In milliseconds. */
      addedon: 'integer',
      failed: {type: 'integer', default: 0},
    },
  } as const satisfies Schema;
}
