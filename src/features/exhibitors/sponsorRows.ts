import {type SponsorCategoryRecord} from '@/core/records/companyRecords';
import {type SponsorRow} from './useSponsorList';

/** A line of the sponsor directory: the heading of a category, or a sponsor. */
export type SponsorListRowRecord =
  | {header: true; id: number; category_details: Partial<SponsorCategoryRecord>}
  | {header?: false; id: number; item: SponsorRow};

const toRow = (item: SponsorRow): SponsorListRowRecord => ({id: item.sponsorid, item});

const priorityOf = ([first]: SponsorRow[]) => Number(first.category_details.priorityindex ?? 0);

/** Grouped, each category follows its heading, and sponsors without a category are left out. */
export function sponsorRows(sponsors: readonly SponsorRow[], isGrouped: boolean): SponsorListRowRecord[] {
  if (!isGrouped) return sponsors.map(toRow);
  const categories = new Map<number, SponsorRow[]>();
  for (const sponsor of sponsors) {
    const members = categories.get(sponsor.categoryid);
    if (members) members.push(sponsor);
    else if (sponsor.categoryid) categories.set(sponsor.categoryid, [sponsor]);
  }
  return [...categories.values()]
    .sort((one, other) => priorityOf(one) - priorityOf(other))
    .flatMap(members => [
      {header: true, id: members[0].categoryid, category_details: members[0].category_details},
      ...members.map(toRow),
    ]);
}
