import {Common} from '@/core/common/Common';
import {createSearch} from '@/core/common/createSearch';
import {type AttendeeRecord} from '@/core/records/attendeeRecords';

/** Those with the text in their name or in their address. */
export const findPeople = createSearch<AttendeeRecord>(
  ({username, email}) => `${username ?? ''}\n${email ? Common.decipherMe(email) : ''}`,
);
