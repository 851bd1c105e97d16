/*
 * Checks the order and headings of the sponsor directory, grouped and ungrouped.
 */
import {sponsorRows} from './sponsorRows';
import {type SponsorRow} from './useSponsorList';

const sponsor = (sponsorid: number, categoryid: number, priorityindex?: number) =>
  ({sponsorid, categoryid, category_details: {priorityindex}}) as unknown as SponsorRow;

/**
 * Sponsor 3 has category 0, which counts as none. Categories 8 and 9 share priority 1, so the one
 * met first leads.
 */
const sponsors = [sponsor(1, 7, 2), sponsor(2, 8, 1), sponsor(3, 0), sponsor(4, 7, 2), sponsor(5, 9, 1)];
const shown = (isGrouped: boolean) =>
  sponsorRows(sponsors, isGrouped).map(({header, id}) => (header ? `category ${id}` : id));

it('puts each category under its heading, the most important first', () => {
  expect(shown(true)).toEqual(['category 8', 2, 'category 9', 5, 'category 7', 1, 4]);
});

it('lists also those without a category where the event groups nobody', () => {
  expect(shown(false)).toEqual([1, 2, 3, 4, 5]);
});
