/*
 * Decides who may read a support message: administrators read all, a caller with an address those
 * under it, anybody else those of their device.
 */
import {type Call} from '../http/Call';
import {type Row} from '../tables/schema';
import {sameText} from './people';

/** A guest's conversation is the one from this device, with the answers to it. */
function isFromThisDevice(call: Call, message: Row<'supportchat'>): boolean {
  const {device} = call.request;
  if (!device) return false;
  if (message.isadminsent === 0) return message.device === device;
  // A reply belongs to the last guest message before it under the same address: after 5 from
  // device A and 8 from device B, reply 9 goes to B. Taking the last row relies on rows in order
  // of id.
  const before = call.db.supportchat.filter(
    row => row.isadminsent === 0 && sameText(row.useremail, message.useremail) && row.id < message.id,
  );
  return before.at(-1)?.device === device;
}

export function maySeeSupport(call: Call, message: Row<'supportchat'>): boolean {
  if (call.isAdmin) return true;
  return call.caller?.email ? sameText(message.useremail, call.caller.email) : isFromThisDevice(call, message);
}
