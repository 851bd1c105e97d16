import {type ExternalLeadRecord, type UserScanRecord} from '@/core/records/userRecords';
import {buildLeadTypes, chartOf, filterByStaff, type LeadTypeRecord, searchByName} from './leadTypes';

const texts = ['Hot', 'Warm', 'Cold', ...Array.from({length: 12}, (_, place) => `Score ${place + 4}`)];
const options = texts.map(text => ({text, value: text.toLowerCase()}));
const answered = (score?: string) => JSON.stringify([{id: 'leadscore', value: score, options}]);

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
const data = {scans, externalleads};
const names = new Map([
  [20, 'Ana Ferreira'],
  [23, 'Mia Wood'],
]);
const types = buildLeadTypes(data, true);
const shown = (list: LeadTypeRecord[]) =>
  list.map(({filtered, externalfiltered}) =>
    [...filtered, ...externalfiltered].map(({type, idx}) => type + idx).join(),
  );

it('sorts the leads by their score', () => {
  expect(types.map(({kind, name, color}) => [kind, name, color].join())).toEqual([
    'all,,black',
    'score,Hot,red',
    'score,Cold,aqua',
    'score,,aqua',
    'others,,gray',
    'offline,,lightgray',
  ]);
  expect(shown(types)).toEqual(['i0,i1,i2,i3,i4,e0,e1', 'i0,e0', 'i3', 'i4', 'e0,e1', '']);
  expect(
    buildLeadTypes({scans: [{id: 1, response_lead: answered('score 15')}], externalleads: []}, false)[1].color,
  ).toBe('red');
});

it.each<[string, LeadTypeRecord[], string[]]>([
  ['one member', filterByStaff(types, data, '7'), ['i0,i3,e1', 'i0', 'i3', '', 'e1', '']],
  ['cards left at the booth', filterByStaff(types, data, 'v-card'), ['i2', '', '', '', '', '']],
  ['everybody', filterByStaff(types, data, 'all'), shown(types)],
  [
    'a name',
    searchByName(types, data, 'Mía', ({scanneduserid}) => names.get(scanneduserid ?? 0)),
    ['i3,e0', 'e0', 'i3', '', 'e0', ''],
  ],
  ['an address', searchByName(types, data, 'pia@', () => undefined), ['e1', '', '', '', 'e1', '']],
])('shows the leads of %s', (_case, list, expected) => expect(shown(list)).toEqual(expected));

it('draws the shares of the answered leads alone', () => {
  const {data: arcs, angles, totalleads} = chartOf(types);
  expect(totalleads).toBe(4);
  expect(arcs.map(({kind, percent}) => [kind, percent])).toEqual([
    ['all', 175],
    ['score', 50],
    ['score', 25],
    ['score', 25],
    ['offline', 0],
  ]);
  expect(angles.map(Math.round)).toEqual([0, 630, 810, 900, 990]);
  expect(chartOf(buildLeadTypes({scans: [scans[1]], externalleads: []}, false))).toEqual({
    angles: [],
    data: [],
    totalleads: 0,
  });
});
