import {type ChatThreadRecord} from '@/core/records/socialRecords';

/** What the user can do next to get in touch with somebody. */
export type ConnectionStep =
  /** The user has no messages. */
  | 'none'
  | 'ask'
  /** The other one has not answered yet. */
  | 'wait'
  | 'answer'
  | 'talk';

type Connection = {
  userid: number;
  hasMessages: boolean;
  /** People of this event write to each other only after a request was accepted. */
  needsApproval: boolean;
  thread?: Pick<ChatThreadRecord, 'newrequesterid' | 'newrequesterstatus'>;
};

export function connectionStep({userid, hasMessages, needsApproval, thread}: Connection): ConnectionStep {
  if (!hasMessages) return 'none';
  if (thread?.newrequesterstatus === 'accepted') return 'talk';
  if (thread?.newrequesterstatus === 'requested') return thread.newrequesterid === userid ? 'answer' : 'wait';
  return needsApproval ? 'ask' : 'talk';
}
