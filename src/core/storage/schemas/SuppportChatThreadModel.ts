import {type Schema} from '../schema';

/** A support conversation. `passcode` stays empty: a sign-in passcode is never stored on a device. */
export class SuppportChatThreadModel {
  static readonly schema = {
    name: 'SupportChatThread',
    primaryKey: 'useremail',
    properties: {
      useremail: 'text',
      message: {type: 'text', default: ''},
      chattype: {type: 'text', default: 'text'},
      unixtimestamp: {type: 'integer', default: 0},
      senton: {type: 'text', default: ''},
      isadminsent: {type: 'integer', default: 0},
      useragent: {type: 'text', default: ''},
      isread: {type: 'integer', default: 0},
      unreadcount: {type: 'integer', default: 0},
      appuserid: 'integer?',
      passcode: {type: 'text?', neverStored: true},
    },
  } as const satisfies Schema;
}
