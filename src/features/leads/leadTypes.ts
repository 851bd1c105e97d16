import {LEAD_COLORS} from '@/core/constants/appConstants';
import {type ExternalLeadRecord, type UserScanRecord} from '@/core/records/userRecords';
import {folded} from '@/core/storage/folded';
import {readAnswers, scoreColor, scoreOf} from './leadAnswers';
import {leadInfoOf, namesOf} from './leadInfo';

export type Lead = UserScanRecord | ExternalLeadRecord;

/** Whether a lead is from a card or typed in. */
export const isExternal = (lead: Lead): lead is ExternalLeadRecord => lead.leadid !== undefined;

export type LeadTypeRecord = {
  kind: 'all' | 'score' | 'others' | 'offline';
  /** The text of the score's option; the other kinds have texts of the app. */
  name: string;
  color: string;
  /** Scans first. */
  leads: Lead[];
  /** What is shown of them. */
  filtered: Lead[];
};

const kOthersColor = LEAD_COLORS[13];
const kOfflineColor = LEAD_COLORS[14];

/** Sorts the leads by their score, in the order in which each score first comes. */
export function buildLeadTypes(
  scans: UserScanRecord[],
  externalleads: ExternalLeadRecord[],
  hasOffline: boolean,
): LeadTypeRecord[] {
  const type = (kind: LeadTypeRecord['kind'], color: string, leads: Lead[], name = ''): LeadTypeRecord => ({
    kind,
    name,
    color,
    leads,
    filtered: leads,
  });
  const all = [...scans, ...externalleads];
  const types = [type('all', LEAD_COLORS[0], all)];
  const scores = new Map<string, LeadTypeRecord>();
  for (const lead of all) {
    const answers = readAnswers(lead.response_lead);
    if (!answers) continue;
    const score = scoreOf(answers);
    const chosen = score?.options?.findIndex(({value}) => value === score.value) ?? -1;
    const name = score?.options?.[chosen]?.text ?? '';
    let found = scores.get(name);
    if (!found) {
      const own = chosen < 0 ? undefined : scoreColor(chosen);
      found = type('score', own ?? LEAD_COLORS[types.length % LEAD_COLORS.length], [], name);
      scores.set(name, found);
      types.push(found);
    }
    found.leads.push(lead);
  }
  if (externalleads.length) types.push(type('others', kOthersColor, externalleads));
  if (hasOffline) types.push(type('offline', kOfflineColor, []));
  return types;
}

/** The leads of one staff member, or with "v-card" those that visitors left at the booth. */
export function filterByStaff(types: LeadTypeRecord[], key?: string): LeadTypeRecord[] {
  if (!key || key === 'all') return types;
  const isLeft = (lead: Lead) => !lead.userid && !isExternal(lead);
  const isTheirs = ({userid}: Lead) => userid === Number(key);
  return types.map(type => {
    if (key !== 'v-card') return {...type, filtered: type.leads.filter(isTheirs)};
    return {...type, filtered: type.kind === 'all' ? type.leads.filter(isLeft) : []};
  });
}

/** The leads whose names hold a text. */
export function searchByName(
  types: LeadTypeRecord[],
  text: string,
  nameOf: (scan: UserScanRecord) => string | undefined,
): LeadTypeRecord[] {
  const wanted = folded(text);
  const isFound = (lead: Lead) => {
    if (!isExternal(lead)) return folded(nameOf(lead) ?? '').includes(wanted);
    const info = leadInfoOf(lead);
    return folded(namesOf(info).filter(Boolean).join(' ') || (info.email ?? '')).includes(wanted);
  };
  return types.map(type => ({...type, filtered: type.leads.filter(isFound)}));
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
  const totalleads = types.filter(({kind}) => kind === 'score').reduce((sum, {leads}) => sum + leads.length, 0);
  if (!totalleads) return {angles: [], data: [], totalleads};
  const data = types
    .filter(({kind}) => kind !== 'others')
    .map(type => ({...type, percent: (type.leads.length / totalleads) * 100}));
  let angle = 0;
  const angles = data.map(({percent}) => {
    const start = angle;
    angle += percent * 3.6;
    return start;
  });
  return {angles, data, totalleads};
}
