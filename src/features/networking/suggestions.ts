import {createSearch} from '@/core/common/createSearch';
import {type FilterGroupRecord} from '@/core/records/deviceRecords';
import {type InterestRecord} from '@/core/records/eventRecords';
import {type SuggestedContactRecord} from '@/core/records/userRecords';
import {type FilterChoice} from '@/features/common/filterChoice';
import {ownGroup} from '@/ui/filter/filterTexts';

/** Order number of the group that the app makes for the suggestions. */
const INTERESTS = 1;

/** Offers the interests that any of the suggested people has. */
export function suggestionFilterGroups(
  contacts: readonly SuggestedContactRecord[],
  interests: readonly InterestRecord[],
): FilterGroupRecord[] {
  const ids = new Set(contacts.flatMap(({user_interests}) => user_interests?.map(Number) ?? []));
  if (!ids.size) return [];
  const usetags = interests.filter(({interestid}) => ids.has(interestid));
  return [{order: INTERESTS, ...ownGroup('kInterests'), usetags, data: []}];
}

/** Those with one of the chosen interests, and those whom the back end found for its own options. */
export function filterSuggestions(
  contacts: SuggestedContactRecord[],
  {own, count}: FilterChoice,
  served?: readonly number[],
): SuggestedContactRecord[] {
  const chosen = own.get(INTERESTS);
  if (!count || (!chosen && !served)) return contacts;
  const ids = new Set(served);
  return contacts.filter(
    ({appuserid, user_interests}) => ids.has(appuserid) || user_interests?.some(id => chosen?.has(`${id}`)),
  );
}

export const searchSuggestions = createSearch<SuggestedContactRecord>(({username}) => username);

/** Whom the user has dismissed comes last. */
export function markDismissed(contacts: readonly SuggestedContactRecord[], dismissed: ReadonlySet<number>) {
  const isactive = ({appuserid}: SuggestedContactRecord) => !dismissed.has(appuserid);
  return [...contacts.filter(isactive), ...contacts.filter(contact => !isactive(contact))];
}
