import {type Schema} from '../schema';

/** A support conversation. `passcode` stays empty: a sign-in passcode is never stored on a device. */
export class SuppportChatThreadModel {
  static readonly schema = {
    name: 'SupportChatThread',
    primaryKey: 'useremail',
    properties: {
      useremail: 'text',
      message: 'text',
      chattype: 'text',
      unixtimestamp: 'integer',
      senton: 'text',
      isadminsent: 'integer',
      useragent: 'text',
      isread: 'integer',
      unreadcount: 'integer',
      appuserid: 'integer?',
      passcode: {type: 'text?', neverStored: true},
    },
  } as const satisfies Schema;
}
