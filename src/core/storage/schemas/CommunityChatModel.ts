/*
 * Describes the table of group messages and builds the row for one written on this device, which
 * starts as unsent, although the column's default is sent.
 */
import {EVENT_CONSTANTS} from '@/core/constants/appConstants';
import {userAccess} from '@/core/http/userAccess';
import {type Schema} from '../schema';
import {localMessage} from './localMessage';

interface NewCommunityChat {
  communitycategoryidfk: number;
  mediatype?: string;
  comments?: string;
  media?: string;
  parentid?: number;
}

/** A message of a community's group chat. */
export class CommunityChatModel {
  /**
   * "senddate" and "sendtime" have neither a default nor a "?", so every new row must bring them.
   */
  static readonly schema = {
    name: 'CommunityChat',
    properties: {
      communitypostcommentid: {type: 'integer', indexed: true},
      eventid: 'integer',
      communitycategoryidfk: {type: 'integer', indexed: 'communitypostcommentid'},
      mediatype: {type: 'text', default: 'text'},
      commentedby: 'integer',
      comments: 'text?',
      media: 'text?',
      unixtimestamp: {type: 'integer', default: 0},
      createdon: {type: 'text', default: ''},
      issent: {type: 'integer', default: 1},
      senddate: 'text',
      sendtime: 'text',
      deletedby: 'integer?',
      parentid: 'integer?',
    },
  } as const satisfies Schema;

  /**
   * The local id also serves as "unixtimestamp", so both columns start with the same number.
   * Missing comments or media become empty texts here, although their columns could stay empty,
   * and the author is 0 without a signed-in user.
   */
  static generate({communitycategoryidfk, mediatype = 'text', comments, media, parentid}: NewCommunityChat) {
    const {localId, sentAt, senddate, sendtime} = localMessage();
    return {
      communitypostcommentid: localId,
      eventid: EVENT_CONSTANTS.eventid,
      communitycategoryidfk,
      mediatype,
      commentedby: userAccess.userId ?? 0,
      comments: comments ?? '',
      media: media ?? '',
      unixtimestamp: localId,
      createdon: sentAt,
      issent: 0,
      senddate,
      sendtime,
      parentid,
    };
  }
}
