import {NetworkAPI} from '@/core/http/NetworkAPI';
import type {ApiErrorRecord} from '@/core/records/apiRecords';

/** The rows of a reply, or nothing when it was refused or holds no list. */
export function rowsOf<Row>(reply: {resource: Row[]} | ApiErrorRecord): Row[] | undefined {
  return NetworkAPI.isValidResponse(reply) && Array.isArray(reply.resource) ? reply.resource : undefined;
}

/** Ends a state operation as rejected when the reply did not bring what it needs. */
export function required<Value>(value: Value | null | undefined): Value {
  if (value === undefined || value === null) throw new Error('The reply was refused');
  return value;
}
