/*
 * Checks how leads are sorted into types, filtered and charted. One set of scans and card leads is
 * built into types once, and the tests share it; shown turns each type's filtered leads into short
 * ids, i for scans and e for external leads, so that a whole result fits in a short list of texts.
 */
import {type ExternalLeadRecord, type UserScanRecord} from '@/core/records/userRecords';
import {buildLeadTypes, chartOf, filterByStaff, isExternal, type LeadTypeRecord, searchByName} from './leadTypes';

const texts = ['Hot', 'Warm', 'Cold', ...Array.from({length: 12}, (_, place) => `Score ${place + 4}`)];
const options = texts.map(text => ({text, value: text.toLowerCase()}));
const answered = (score?: string) => JSON.stringify([{id: 'leadscore', value: score, options}]);

/**
 * Scans 2 and 3 count as unanswered and stand under "all" alone; scan 5 has a value that fits no
 * option and so gets a type without a name.
 */
const scans: UserScanRecord[] = [
  {id: 1, userid: 7, scanneduserid: 20, response_lead: answered('hot')},
  {id: 2, userid: 8, scanneduserid: 21, response_lead: '[]'},
  {id: 3, userid: null, scanneduserid: 22, response_lead: '{broken'},
  {id: 4, userid: 7, scanneduserid: 23, response_lead: answered('cold')},
  {id: 5, userid: 8, scanneduserid: 24, response_lead: answered('gone')},
];
const externalleads: ExternalLeadRecord[] = [
  {leadid: 1, userid: 8, leadinfo: '{"firstname":"Mia","lastName":"Stone"}', response_lead: answered('hot')},
  {leadid: 2, userid: 7, leadinfo: '{"email":"pia@example.test"}'},
];
const names = new Map([
  [20, 'Ana Ferreira'],
  [23, 'Mia Wood'],
]);
const types = buildLeadTypes(scans, externalleads, true);
const shown = (list: LeadTypeRecord[]) =>
  list.map(({filtered}) => filtered.map(lead => (isExternal(lead) ? `e${lead.leadid}` : `i${lead.id}`)).join());

it('sorts the leads by their score', () => {
  expect(types.map(({kind, name, color}) => [kind, name, color].join())).toEqual([
    'all,,black',
    'score,Hot,red',
    'score,Cold,aqua',
    'score,,aqua',
    'others,,gray',
    'offline,,lightgray',
  ]);
  expect(shown(types)).toEqual(['i1,i2,i3,i4,i5,e1,e2', 'i1,e1', 'i4', 'i5', 'e1,e2', '']);
  // Option 15 has place 14 and no colour of its own; one type exists by then, so it takes
  // LEAD_COLORS[1], red.
  expect(buildLeadTypes([{id: 1, response_lead: answered('score 15')}], [], false)[1].color).toBe('red');
});

it.each<[string, LeadTypeRecord[], string[]]>([
  ['one member', filterByStaff(types, '7'), ['i1,i4,e2', 'i1', 'i4', '', 'e2', '']],
  ['cards left at the booth', filterByStaff(types, 'v-card'), ['i3', '', '', '', '', '']],
  ['everybody', filterByStaff(types, 'all'), shown(types)],
  [
    'a name',
    searchByName(types, 'Mía', ({scanneduserid}) => names.get(scanneduserid ?? 0)),
    ['i4,e1', 'e1', 'i4', '', 'e1', ''],
  ],
  ['an address', searchByName(types, 'pia@', () => undefined), ['e2', '', '', '', 'e2', '']],
])('shows the leads of %s', (_case, list, expected) => expect(shown(list)).toEqual(expected));

it('draws the shares of the answered leads alone', () => {
  // Answered are i1, e1, i4 and i5, so all seven leads make 7 / 4 = 175 percent.
  const {data: arcs, angles, totalleads} = chartOf(types);
  expect(totalleads).toBe(4);
  expect(arcs.map(({kind, percent}) => [kind, percent])).toEqual([
    ['all', 175],
    ['score', 50],
    ['score', 25],
    ['score', 25],
    ['offline', 0],
  ]);
  // Each angle is where an arc starts: 175 * 3.6 = 630, then 180, 90 and 90 more.
  expect(angles.map(Math.round)).toEqual([0, 630, 810, 900, 990]);
  expect(chartOf(buildLeadTypes([scans[1]], [], false))).toEqual({
    angles: [],
    data: [],
    totalleads: 0,
  });
});
