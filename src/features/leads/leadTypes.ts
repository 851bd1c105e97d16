import {parseRecord} from '@/core/common/parseJson';
import {LEAD_COLORS} from '@/core/constants/appConstants';
import {type ExternalLeadRecord, type LeadInfoRecord, type UserScanRecord} from '@/core/records/userRecords';
import {folded} from '@/core/storage/folded';
import {readAnswers, scoreColor, scoreOf} from './leadAnswers';

/** A lead by its place among the scans ("i") or among the leads from cards ("e"). */
export type LeadEntryRecord = {type: 'i' | 'e'; idx: number};

export type LeadTypeRecord = {
  kind: 'all' | 'score' | 'others' | 'offline';
  /** The text of the score's option; the other kinds have texts of the app. */
  name: string;
  color: string;
  leads: number[];
  externalleads: number[];
  /** What is shown, these first and then the others. */
  filtered: LeadEntryRecord[];
  externalfiltered: LeadEntryRecord[];
};

type Leads = {scans: UserScanRecord[]; externalleads: ExternalLeadRecord[]};

const kOthersColor = LEAD_COLORS[13];
const kOfflineColor = LEAD_COLORS[14];

const entries = (type: LeadEntryRecord['type'], places: number[]): LeadEntryRecord[] =>
  places.map(idx => ({type, idx}));

const showAll = (type: LeadTypeRecord): LeadTypeRecord => ({
  ...type,
  filtered: entries('i', type.leads),
  externalfiltered: entries('e', type.externalleads),
});

/** Sorts the leads by their score, in the order in which each score first comes. */
export function buildLeadTypes({scans, externalleads}: Leads, hasOffline: boolean): LeadTypeRecord[] {
  const type = (kind: LeadTypeRecord['kind'], color: string, name = ''): LeadTypeRecord => ({
    kind,
    name,
    color,
    leads: [],
    externalleads: [],
    filtered: [],
    externalfiltered: [],
  });
  const types = [{...type('all', LEAD_COLORS[0]), leads: [...scans.keys()], externalleads: [...externalleads.keys()]}];
  const scores = new Map<string, LeadTypeRecord>();

  const sort = (list: 'leads' | 'externalleads', leads: readonly {response_lead?: string | null}[]) =>
    leads.forEach(({response_lead}, place) => {
      const answers = readAnswers(response_lead);
      if (!answers) return;
      const score = scoreOf(answers);
      const chosen = score?.options?.findIndex(({value}) => value === score.value) ?? -1;
      const name = score?.options?.[chosen]?.text ?? '';
      let found = scores.get(name);
      if (!found) {
        const own = chosen < 0 ? undefined : scoreColor(chosen);
        found = type('score', own ?? LEAD_COLORS[types.length % LEAD_COLORS.length], name);
        scores.set(name, found);
        types.push(found);
      }
      found[list].push(place);
    });
  sort('leads', scans);
  sort('externalleads', externalleads);

  if (externalleads.length) types.push({...type('others', kOthersColor), externalleads: [...externalleads.keys()]});
  if (hasOffline) types.push(type('offline', kOfflineColor));
  return types.map(showAll);
}

/** The leads of one staff member, or with "v-card" those that visitors left at the booth. */
export function filterByStaff(types: LeadTypeRecord[], {scans, externalleads}: Leads, key?: string): LeadTypeRecord[] {
  if (!key || key === 'all') return types;
  if (key === 'v-card') {
    const left = entries(
      'i',
      [...scans.keys()].filter(place => !scans[place].userid),
    );
    return types.map(type => ({...type, filtered: type.kind === 'all' ? left : [], externalfiltered: []}));
  }
  const member = Number(key);
  return types.map(type => ({
    ...type,
    filtered: type.filtered.filter(({idx}) => scans[idx].userid === member),
    externalfiltered: type.externalfiltered.filter(({idx}) => externalleads[idx].userid === member),
  }));
}

/** Who is at the other end of a scan; 0 for nobody. */
export const otherParty = ({userid, scanneduserid}: UserScanRecord, me: number): number =>
  (scanneduserid === me ? userid : scanneduserid) ?? 0;

export const leadInfoOf = ({leadinfo}: Pick<ExternalLeadRecord, 'leadinfo'>) => parseRecord(leadinfo) as LeadInfoRecord;

export const namesOf = (info: LeadInfoRecord) => [info.firstName || info.firstname, info.lastName || info.lastname];

/** The leads whose names hold a text. */
export function searchByName(
  types: LeadTypeRecord[],
  {scans, externalleads}: Leads,
  text: string,
  nameOf: (scan: UserScanRecord) => string | undefined,
): LeadTypeRecord[] {
  const wanted = folded(text);
  const isFound = (name = '') => folded(name).includes(wanted);
  const found = new Set([...scans.keys()].filter(place => isFound(nameOf(scans[place]))));
  const foundExternal = new Set(
    [...externalleads.keys()].filter(place => {
      const info = leadInfoOf(externalleads[place]);
      const names = namesOf(info).filter(Boolean);
      return isFound(names.length ? names.join(' ') : info.email);
    }),
  );
  return types.map(type => ({
    ...type,
    filtered: [
      ...entries(
        'i',
        type.leads.filter(place => found.has(place)),
      ),
      ...entries(
        'e',
        type.externalleads.filter(place => foundExternal.has(place)),
      ),
    ],
    externalfiltered: [],
  }));
}

export type LeadChart = {
  /** In degrees, clockwise from the right. */
  angles: number[];
  data: (LeadTypeRecord & {percent: number})[];
  /** Only the answered ones. */
  totalleads: number;
};

/** The shares of the scores among the answered leads. All leads come first, with more than the whole. */
export function chartOf(types: LeadTypeRecord[]): LeadChart {
  const countOf = ({leads, externalleads}: LeadTypeRecord) => leads.length + externalleads.length;
  const totalleads = types.filter(({kind}) => kind === 'score').reduce((sum, type) => sum + countOf(type), 0);
  if (!totalleads) return {angles: [], data: [], totalleads};
  const data = types
    .filter(({kind}) => kind !== 'others')
    .map(type => ({...type, percent: (countOf(type) / totalleads) * 100}));
  let angle = 0;
  const angles = data.map(({percent}) => {
    const start = angle;
    angle += percent * 3.6;
    return start;
  });
  return {angles, data, totalleads};
}
