/*
 * Describes the table of chat messages and builds the row for one written on this device. Rows
 * that come without "issent" count as sent, while a generated one starts at 0.
 */
import {EVENT_CONSTANTS} from '@/core/constants/appConstants';
import {userAccess} from '@/core/http/userAccess';
import {type Schema} from '../schema';
import {localMessage} from './localMessage';

interface NewChat {
  chatthreadid: number;
  chattype?: string;
  receiverid: number;
  message: string;
  mediacaption?: string;
  parentid?: number;
}

/** A message of a conversation between two people. What the back end leaves empty has a default, so that none is lost. */
export class ChatModel {
  /**
   * The index on the thread has "chatid" as its second column, so one thread's messages can be
   * read in order of their ids.
   */
  static readonly schema = {
    name: 'Chat',
    properties: {
      chatid: {type: 'integer', indexed: true},
      localchatid: 'integer?',
      eventid: 'integer',
      chatthreadid: {type: 'integer', indexed: 'chatid'},
      chattype: {type: 'text', default: 'text'},
      senderid: 'integer',
      receiverid: 'integer',
      message: {type: 'text', default: ''},
      sendon: {type: 'text', default: ''},
      isread: {type: 'integer', default: 0},
      issent: {type: 'integer', default: 1},
      senddate: 'text',
      sendtime: 'text',
      mediacaption: 'text?',
      deletedby: 'integer?',
      parentid: 'integer?',
    },
  } as const satisfies Schema;

  /**
   * The local id goes into both "chatid" and "localchatid", so the row can still be found by the
   * second if the first changes. Without a signed-in user the sender is 0.
   */
  static generate({chatthreadid, chattype = 'text', receiverid, message, mediacaption = '', parentid}: NewChat) {
    const {localId, sentAt, senddate, sendtime} = localMessage();
    return {
      chatid: localId,
      eventid: EVENT_CONSTANTS.eventid,
      chatthreadid,
      chattype,
      senderid: userAccess.userId ?? 0,
      receiverid,
      message,
      sendon: sentAt,
      isread: 0,
      issent: 0,
      localchatid: localId,
      senddate,
      sendtime,
      mediacaption,
      parentid,
    };
  }
}
