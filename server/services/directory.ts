/*
 * Serves the lists of people, companies and speakers, and the ids that fit a filter or a person's
 * interests. For filters and recommendations, the four kinds are first brought to one common
 * shape, so the same matching works for each of them. The keys offered as filter options come back
 * in a search as they were sent, so the code that writes them and the code that reads them must
 * agree. People are matched by the interests they share.
 */
import {attendees, english, interestsOf, parsed, shiftedFor} from '../domain/people';
import {type Call} from '../http/Call';
import {guest, type Services} from '../http/services';
import {type Row} from '../tables/schema';
import {type AnyRow} from '../tables/Table';
import {exhibitorsOf, mapsOf, speakersOf, sponsorsOf} from './contentFile';

/**
 * Names every field that goes out, so a new column of a person stays private until it is added
 * here. The email is passed through `shiftedFor` with the call instead of being copied, and the
 * location is left out when it is null.
 */
function directoryRow(call: Call, person: Row<'appuser'>): AnyRow {
  const {appuserid, username, firstname, lastname, jobtitle, institution, profileurl, coverimage, frameurl} = person;
  const {usercategory, isnetworking, isinvisible, ismeetingavailable, videourl, audiourl, location} = person;
  return {
    appuserid,
    username,
    firstname,
    lastname,
    jobtitle,
    institution,
    email: shiftedFor(call, person.email),
    profileurl,
    coverimage,
    frameurl,
    usercategory,
    isnetworking,
    isinvisible,
    ismeetingavailable,
    videourl,
    audiourl,
    ...(location !== null && {location}),
  };
}

function users(call: Call): AnyRow {
  const {sort, updatedon = ''} = call.query;
  // The times are compared as text, so the one asked for must have the format of the rows. A
  // person changed at exactly that time is included.
  const people = attendees(call).filter(person => person.updatedon >= updatedon);
  if (sort === 'az') people.sort((left, right) => left.username.localeCompare(right.username, 'en'));
  return {resource: people.map(person => directoryRow(call, person))};
}

function speakers(call: Call): AnyRow {
  const {id, sort} = call.query;
  // The id in the query is text and is converted to be compared. Text that is no number becomes
  // NaN, which equals nothing, so the list is empty.
  const rows = speakersOf(call.db, call.eventid).filter(row => !id || row.speakerid === Number(id));
  if (sort === 'az') rows.sort((left, right) => String(left.firstname).localeCompare(String(right.firstname), 'en'));
  return {resource: rows};
}

type Kind = 'attendee' | 'exhibitor' | 'sponsor' | 'speaker';

/** Something that can be looked for: its id, what it is about, and where it comes from. */
interface Item {
  /**
   * Unique within one kind only, so an id means nothing without the kind that was asked for.
   */
  id: number;
  interests: number[];
  country: string;
  /** What an attendee has to do with boats. */
  role?: string;
  /**
   * Decides what `recommended` shows when there is no caller. An attendee is never featured.
   */
  isFeatured: boolean;
}

function itemsOf(call: Call, kind: string): Item[] {
  const {db, eventid} = call;
  const about = (row: {interests: unknown}) => (row.interests ?? []) as number[];
  const here = (row: {eventid: number}) => row.eventid === eventid;
  // Functions and not finished lists, so only the kind that is asked for is read from the tables.
  const lists: Record<Kind, () => Item[]> = {
    attendee: () =>
      attendees(call).map(person => {
        // An attendee's country and role come from the JSON text of their form, and either may be
        // missing.
        const {country = '', role = ''} = parsed<Record<string, string>>(person.form_values, {});
        const interests = interestsOf(db, person.appuserid);
        return {id: person.appuserid, interests, country, role: english(role), isFeatured: false};
      }),
    exhibitor: () =>
      db.exhibitors
        .filter(row => here(row) && row.isactive)
        .map(row => ({id: row.exhibitorid, interests: about(row), country: row.country, isFeatured: row.featured})),
    sponsor: () =>
      db.sponsor
        .filter(row => here(row) && row.isactive)
        .map(row => ({id: row.sponsorid, interests: about(row), country: '', isFeatured: row.featured})),
    // A speaker's featured is a number, not a yes or no: 99,999 still counts as featured, and
    // 100,000 does not.
    speaker: () =>
      db.speaker.filter(here).map(row => ({
        id: row.speakerid,
        interests: about(row),
        country: row.country,
        isFeatured: row.featured < 100_000,
      })),
  };
  // An unknown kind gives an empty list, also for names that every object inherits.
  return Object.hasOwn(lists, kind) ? lists[kind as Kind]() : [];
}

/** Exhibitors have the filter "Country" from the app itself, and attendees "Interests". */
function filterGroups(call: Call): AnyRow {
  const kind = call.text('type');
  const items = itemsOf(call, kind);
  // Only attendees get these options. The set offers each text once, and missing ones are dropped.
  const textsOf = (name: 'country' | 'role') =>
    kind === 'attendee' ? [...new Set(items.map(item => item[name] ?? ''))].filter(Boolean).sort() : [];
  // Only interests that some item has are offered, so no option leads to an empty list by itself.
  const used = new Set(items.flatMap(item => item.interests));
  const interests = call.db.interests.filter(row => used.has(row.interestid));
  const groups = [
    {
      order: -1,
      title: 'Country',
      data: textsOf('country').map(value => ({key: `country:${value}`, value, selected: false})),
    },
    {
      order: -3,
      title: 'Boats',
      data: textsOf('role').map(value => ({key: `role:${value}`, value, selected: false})),
    },
    {
      order: -2,
      title: 'Materials',
      data: (kind === 'attendee' ? [] : interests).map(row => ({
        key: `interest:${row.interestid}`,
        value: row.interest,
        selected: false,
      })),
    },
  ];
  // Groups without options are left out, so for exhibitors, sponsors and speakers only "Materials"
  // can remain.
  return {resource: groups.filter(group => group.data.length > 0)};
}

/** Within one group any chosen option fits, between groups all must. */
export function searchByFilters(call: Call): AnyRow {
  const chosen = new Map<string, string[]>();
  // The text 'country:Norway,country:Chile,interest:4' becomes country with Norway and Chile, and
  // interest with 4. It finds items from either country that have interest 4.
  for (const key of (call.query.searchText ?? '').split(',').filter(Boolean)) {
    // Only the first colon separates the group, and the rest is joined again, so a value may
    // contain colons. It cannot contain a comma, as the text is split there first.
    const [group = '', ...value] = key.split(':');
    chosen.set(group, [...(chosen.get(group) ?? []), value.join(':')]);
  }
  // Without any chosen option every item fits. Each group other than country and role is compared
  // with the ids of interests.
  const fits = (item: Item) =>
    [...chosen].every(([group, values]) =>
      group === 'country' || group === 'role'
        ? values.includes(item[group] ?? '')
        : item.interests.some(id => values.includes(String(id))),
    );
  return {
    resource: itemsOf(call, call.query.type ?? '')
      .filter(fits)
      .map(item => item.id),
  };
}

function recommended(call: Call): AnyRow {
  const own = interestsOf(call.db, call.me);
  // With a caller, one shared interest is enough. A guest has no interests to compare, so the
  // featured items are shown instead.
  const isFitting = (item: Item) => (call.caller ? item.interests.some(id => own.includes(id)) : item.isFeatured);
  const items = itemsOf(call, call.query.type ?? '').filter(item => isFitting(item) && item.id !== call.me);
  return {resource: items.map(item => item.id)};
}

/** People whom the caller might want to meet, those with the most in common first. */
function suggestedContacts(call: Call): AnyRow {
  const own = interestsOf(call.db, call.me);
  const others = attendees(call).filter(
    person => person.appuserid !== call.me && person.isnetworking === 1 && person.isinvisible === 0,
  );
  const matches = others.map(({appuserid, username}) => {
    const interests = interestsOf(call.db, appuserid);
    const mutual = interests.filter(id => own.includes(id)).length;
    // Counts the interests that at least one of the two has. With 1, 2, 3 on one side and 2, 3, 4
    // on the other, 2 of 4 are shared, which makes 50 percent.
    const all = new Set([...own, ...interests]).size;
    // When neither person has interests the percentage is set to 0, as dividing by zero would give
    // NaN and upset the sort.
    return {
      appuserid,
      username,
      user_interests: interests,
      mutual_interests_count: mutual,
      matchpercentage: all === 0 ? 0 : Math.round((100 * mutual) / all),
    };
  });
  return {resource: matches.sort((left, right) => right.matchpercentage - left.matchpercentage)};
}

/**
 * The list of users and the suggested contacts stand without `guest`, unlike the other services
 * here. Both give out details of people, not only ids.
 */
export const directoryServices: Services = {
  'GET get_common/users': users,
  'GET get_common/speaker': guest(speakers),
  'GET get_common/exhibitors': guest(call => ({resource: exhibitorsOf(call.db, call.eventid)})),
  'GET get_common/sponsor': guest(call => ({resource: sponsorsOf(call.db, call.eventid)})),
  'POST get_common/maps': guest(call => ({resource: mapsOf(call.db, call.eventid)})),
  'POST get_common/dynamic_filters': guest(filterGroups),
  'GET get_common/recommended': guest(recommended),
  'POST networkusers': suggestedContacts,
};
