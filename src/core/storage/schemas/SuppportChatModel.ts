/*
 * Describes how a support message is stored and builds the row for one written on this device.
 * `generate` takes its ids and times from `localMessage`, the event from `EVENT_CONSTANTS` and the
 * sender's standing from `userAccess`, so these must be set before it is called.
 */
import {EVENT_CONSTANTS} from '@/core/constants/appConstants';
import {userAccess} from '@/core/http/userAccess';
import {type Schema} from '../schema';
import {localMessage} from './localMessage';

interface NewSupportChat {
  useremail: string;
  chattype?: string;
  message: string;
  mediacaption?: string;
  fromAdmin?: boolean;
}

/** A message between a user and the organisers. */
export class SuppportChatModel {
  static readonly schema = {
    name: 'SupportChat',
    properties: {
      id: {type: 'integer', indexed: true},
      eventid: 'integer',
      useremail: {type: 'text', indexed: true},
      chattype: {type: 'text', default: 'text'},
      adminuserid: 'integer?',
      message: {type: 'text', default: ''},
      unixtimestamp: {type: 'integer', default: 0},
      senton: {type: 'text', default: ''},
      isread: {type: 'integer', default: 0},
      isadminsent: {type: 'integer', default: 0},
      issent: {type: 'integer', default: 1},
      senddate: 'text',
      sendtime: 'text',
      mediacaption: 'text?',
      localchatid: 'integer?',
      deletedby: 'integer?',
    },
  } as const satisfies Schema;

  /**
   * The organisers' side can be claimed in two ways: `fromAdmin` or an admin's own session sets
   * `isadminsent` to 1, but `adminuserid` is left out unless an admin with a user id is signed in.
   * The local id is the time in milliseconds times 10000, so dividing it by 10000 gives back the
   * milliseconds.
   */
  static generate({useremail, chattype = 'text', message, mediacaption = '', fromAdmin}: NewSupportChat) {
    const {localId, sentAt, senddate, sendtime} = localMessage();
    const {userId, userIsAdmin} = userAccess;
    return {
      id: localId,
      eventid: EVENT_CONSTANTS.eventid,
      useremail,
      chattype,
      ...(userId && userIsAdmin ? {adminuserid: userId} : {}),
      message,
      unixtimestamp: localId / 10000,
      senton: sentAt,
      isread: 0,
      issent: 0,
      isadminsent: fromAdmin || userIsAdmin ? 1 : 0,
      localchatid: localId,
      senddate,
      sendtime,
      mediacaption,
    };
  }
}
