import {Common} from '@/core/common/Common';
import {createSearch} from '@/core/common/createSearch';
import {type AttendeeRecord} from '@/core/records/attendeeRecords';
import {type FilterGroupRecord} from '@/core/records/deviceRecords';
import {type InterestRecord, type UserCategoryRecord} from '@/core/records/eventRecords';
import {type FilterChoice} from '@/features/common/filterChoice';
import {ownGroup} from '@/ui/filter/filterTexts';

/** Order numbers of the groups that the app makes for the directory. */
export const USER_GROUPS = 1;
export const INTERESTS = 2;

export function attendeeFilterGroups(
  userGroups: readonly UserCategoryRecord[],
  usetags: InterestRecord[],
): FilterGroupRecord[] {
  const data = userGroups.map(({id, groupname}) => ({key: `${id}`, value: groupname, selected: false}));
  const groups = data.length ? [{order: USER_GROUPS, ...ownGroup('kUserGroupText'), data}] : [];
  return [...groups, {order: INTERESTS, ...ownGroup('kInterests'), usetags, data: []}];
}

type Found = {
  /** Who has one of the chosen interests. */
  interested?: Iterable<number>;
  /** Whom the back end found for its own options. */
  served?: Iterable<number>;
};

/** Those who fit any of the chosen options. What has not been answered yet leaves nobody out. */
export function filterUsers(
  attendees: AttendeeRecord[],
  {own, count}: FilterChoice,
  {interested, served}: Found,
): AttendeeRecord[] {
  const groups = own.get(USER_GROUPS);
  if (!count || (!groups && !interested && !served)) return attendees;
  const ids = new Set([...(interested ?? []), ...(served ?? [])]);
  const isInGroup = (usercategory?: string | null) => usercategory?.split(',').some(id => groups?.has(id.trim()));
  return attendees.filter(({appuserid, usercategory}) => ids.has(appuserid) || isInGroup(usercategory));
}

/** Those with the text in their name, company, job title or address. */
export const searchAttendees = createSearch<AttendeeRecord>(({username, institution, jobtitle, email}) =>
  [username, institution, jobtitle, email && Common.decipherMe(email)].filter(Boolean).join('\n'),
);
