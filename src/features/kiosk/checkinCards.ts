/*
 * Turns the check-in figures into cards that carry the ids of their people, so a count is the
 * length of `users`. The first two cards are there even when nobody is in or out; a group gets one
 * only once somebody of it is in.
 */
import {LanguageText} from '@/core/language/LanguageText';
import {type CheckinStatisticsRecord} from '@/core/records/checkinRecords';
import {type UserCategoryRecord} from '@/core/records/eventRecords';
import {SKIconType} from '@/core/theme/SKIconType';

export type CheckinCountCard = {key: string; label: string; icon: SKIconType; users: number[]};

type Figures = Partial<Pick<CheckinStatisticsRecord, 'checkedinusers' | 'checkedoutusers'>>;

/** Who is in, who has left again, and who is in by user group: groups by their number, then those without one. */
export function checkinCards(
  {checkedinusers, checkedoutusers}: Figures,
  groups: readonly UserCategoryRecord[],
): CheckinCountCard[] {
  const {kCheckedIn, kCheckedOut} = LanguageText.dynamic;
  const idsOf = (rows?: {appuserid: number}[] | null) => (rows ?? []).map(({appuserid}) => appuserid);
  const byGroup = new Map<string, CheckinCountCard>();
  for (const {appuserid, usercategory, categoryname} of checkedinusers ?? []) {
    const key = `${usercategory ?? ''}`;
    // The row's own name goes before the event's; a group that neither names keeps an empty label.
    const label = categoryname || groups.find(({id}) => id === Number(key))?.groupname || '';
    const users = byGroup.get(key)?.users ?? [];
    users.push(appuserid);
    byGroup.set(key, {key, label, icon: SKIconType.users, users});
  }
  // "7" comes before "12" as a number. Keys such as "staff" or an empty one share the last rank,
  // and their difference of 0 leaves them in order of arrival.
  const rank = ({key}: CheckinCountCard) => (/^\d+$/.test(key) ? Number(key) : Number.MAX_VALUE);
  return [
    {key: 'in', label: kCheckedIn, icon: SKIconType.userCheckin, users: idsOf(checkedinusers)},
    {key: 'out', label: kCheckedOut, icon: SKIconType.userCheckout, users: idsOf(checkedoutusers)},
    ...[...byGroup.values()].sort((a, b) => rank(a) - rank(b)),
  ];
}
