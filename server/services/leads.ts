/*
 * Turns photos, contact codes and typed details into leads for the caller's team. scanBusinessCard
 * answers a photo or a code with the details only; a call with leadInfo then stores them through
 * addLead. Depending on the address, that becomes a row in userscans or in external_leads. cardOf
 * gives stored contacts the same six text fields on adding and on updating, and team(call) decides
 * whose entries count as known and who may change a lead.
 */
import {team} from '../domain/booths';
import {parsed, sameText} from '../domain/people';
import {type Call} from '../http/Call';
import {notFound, Refusal} from '../http/Refusal';
import {type Services} from '../http/services';
import {type AnyRow} from '../tables/Table';
import {timeText} from '../times';

const columns = ['firstName', 'lastName', 'email', 'phone', 'company', 'designation'] as const;
type Card = Record<(typeof columns)[number], string>;

const emptyCard: Card = {firstName: '', lastName: '', email: '', phone: '', company: '', designation: ''};

/** The card that every photo shows: reading real ones takes a service that this server does not have. */
const printedCard: Card = {
  ...emptyCard,
  firstName: 'Mia',
  lastName: 'Stone',
  email: 'mia@example.test',
  company: 'Keel & Co',
  designation: 'Buyer',
};

/**
 * Drops unknown fields, fills missing ones with empty text and cuts each value after 200
 * characters. The result can therefore be stored whatever the client sent.
 */
function cardOf(info: unknown): Card {
  const given = (info ?? {}) as Record<string, unknown>;
  return {...emptyCard, ...Object.fromEntries(columns.map(name => [name, String(given[name] ?? '').slice(0, 200)]))};
}

/** The entries of a contact text: "NAME:value" lines, or those of a MECARD with ";" between them. */
function readContact(text: string): Card | undefined {
  const isMecard = text.startsWith('MECARD:');
  if (!isMecard && !text.startsWith('BEGIN:VCARD')) return undefined;
  const lines = isMecard ? text.slice('MECARD:'.length).split(';') : text.split(/\r?\n/);
  const entries = new Map(
    lines.map(line => {
      // Only the first colon separates name and value; later ones are put back by the join.
      // 'TEL;TYPE=CELL:555' gives the name 'TEL' and the value '555', and a name that comes twice
      // keeps its last value.
      const [name = '', ...value] = line.split(':');
      return [name.split(';')[0]?.toUpperCase() ?? '', value.join(':').trim()];
    }),
  );
  // The family name comes first in both formats, so 'N:Stone;Mia' of a vCard gives Mia as first
  // name. MECARD has a comma there, because its semicolon already ends the entry.
  const [lastName = '', firstName = ''] = (entries.get('N') ?? '').split(isMecard ? ',' : ';');
  // The full name only fills what N left empty: 'Mia van Stone' splits into 'Mia' and 'van Stone'.
  const [first = '', ...rest] = (entries.get('FN') ?? '').split(' ');
  return {
    firstName: firstName || first,
    lastName: lastName || rest.join(' '),
    email: entries.get('EMAIL') ?? '',
    phone: entries.get('TEL') ?? '',
    company: (entries.get('ORG') ?? '').replace(/;.*$/, ''),
    designation: entries.get('TITLE') ?? '',
  };
}

async function storePhoto(call: Call, photo: File): Promise<string> {
  // The running number keeps several photos of one person from sharing a path.
  const path = `morvella/${call.eventid}/others/card_${call.me}_${call.world.nextNumber()}.jpg`;
  call.world.files.set(path, {bytes: new Uint8Array(await photo.arrayBuffer()), from: ''});
  return path;
}

/** A typed or read card becomes a lead, or a scan when the address belongs to somebody at the event. */
function addLead(call: Call, form: Record<string, unknown>): AnyRow {
  const {db, me, eventid} = call;
  const info = parsed<Record<string, unknown>>(String(form.leadInfo), {});
  const card = cardOf(info);
  const response_lead = typeof form.leadForm === 'string' && form.leadForm ? form.leadForm : null;
  // The client may send the time of the scan in milliseconds. A missing, zero or unreadable value
  // means now, and a time in the future is cut back to now.
  const made = Number(form.createdOn) || Date.now();
  const createdon = timeText(Math.min(made, Date.now()));
  if (sameText(card.email, call.user.email)) return {code: 'same_qr'};
  const person = db.appuser.find(row => row.eventid === eventid && sameText(row.email, card.email));
  const colleagues = team(call);
  if (person) {
    // A scan by anyone in the team counts, so two colleagues don't collect the same person twice.
    // The answer still carries the id, with external 0 for a person at the event and 1 for an
    // outside contact.
    const isKnown = db.userscans.find(
      scan => scan.userid !== null && colleagues.includes(scan.userid) && scan.scanneduserid === person.appuserid,
    );
    if (isKnown) return {code: 'already_scanned', id: person.appuserid, external: 0};
    db.userscans.insert({eventid, userid: me, scanneduserid: person.appuserid, response_lead, createdon});
    return {code: 'success', id: person.appuserid, external: 0};
  }
  // The address sits inside the stored JSON, so each lead of the team has to be parsed for the
  // comparison.
  const isKnown = db.external_leads.find(
    lead => colleagues.includes(lead.userid) && sameText(parsed<Partial<Card>>(lead.leadinfo, {}).email, card.email),
  );
  if (isKnown) return {code: 'already_scanned', id: isKnown.leadid, external: 1};
  // cardOf drops this field, so it is taken from the raw details and kept in a column of its own.
  const businesscard = typeof info.businesscard === 'string' && info.businesscard ? info.businesscard : null;
  const lead = db.external_leads.insert({
    eventid,
    userid: me,
    leadinfo: JSON.stringify(card),
    response_lead,
    businesscard,
    createdon,
  });
  return {code: 'success', id: lead.leadid, external: 1};
}

async function scanBusinessCard(call: Call): Promise<AnyRow> {
  const form = call.request.form ?? call.body;
  // A picture is looked at first, then a code, then typed details; the first one present decides
  // and the others are ignored.
  if (form.image instanceof File) {
    const businesscard = await storePhoto(call, form.image);
    return {resource: {code: 'lead_scanned', info: {...printedCard, businesscard}}};
  }
  if (typeof form.tempToken === 'string') {
    const info = readContact(form.tempToken.trim());
    return {resource: info ? {code: 'lead_scanned', info: {...info, businesscard: ''}} : {code: 'invalid_card'}};
  }
  if (form.leadInfo === undefined) throw new Refusal('A picture, a code or the details of a person are needed.');
  return {resource: addLead(call, form)};
}

function updateLead(call: Call): AnyRow {
  const lead = call.db.external_leads.get(call.number('leadid'));
  // A lead of another team gets the same answer as one that doesn't exist.
  if (!lead || !team(call).includes(lead.userid)) throw notFound();
  // Replaces the whole card: a field that the client leaves out becomes empty and doesn't keep its
  // old value.
  call.db.external_leads.change(lead, {leadinfo: JSON.stringify(cardOf(parsed(call.text('info'), {})))});
  return {success: 1};
}

export const leadServices: Services = {
  'POST scan_business_card': scanBusinessCard,
  'POST post_common/update_external_lead': updateLead,
};
