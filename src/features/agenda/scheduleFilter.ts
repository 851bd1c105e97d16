import {APP_CONFIGS} from '@/core/constants/appConstants';
import {type TextKey} from '@/core/language/LanguageText';
import {type ScheduleDayRecord, type SessionRecord} from '@/core/records/contentRecords';
import {type FilterGroupRecord} from '@/core/records/deviceRecords';
import {type InterestRecord} from '@/core/records/eventRecords';
import {ownGroup} from '@/ui/filter/filterTexts';

/** The groups of a schedule's filter. */
const [TRACKS, TAGS, VENUES] = [1, 2, 3];

/** The entry that joins a day's tracks. */
export const ALL_TRACKS = 'All';

export const tagsOf = ({tags}: SessionRecord) => (tags ? tags.split(',').filter(Boolean).map(Number) : []);

/** What a schedule can be filtered by: its tracks, its sessions' tags and their venues. Empty groups are left out. */
export function scheduleFilterGroups(
  days: ScheduleDayRecord[],
  interests: InterestRecord[],
  isMeetings: boolean,
): FilterGroupRecord[] {
  const tracks = new Set<string>();
  const tags = new Set<string>();
  const venues = new Set<string>();
  for (const {trackname, sessions} of days.flatMap(day => day.tracks)) {
    if (trackname === ALL_TRACKS) continue;
    if (trackname && trackname !== APP_CONFIGS.noTrack) tracks.add(trackname);
    for (const session of sessions) {
      if (session.location) venues.add(session.location);
      const ids = tagsOf(session);
      if (ids.length) interests.forEach(({interestid, interest}) => ids.includes(interestid) && tags.add(interest));
    }
  }
  const group = (order: number, key: TextKey, names: Set<string>) => ({
    order,
    ...ownGroup(key),
    data: [...names].map(name => ({key: name, value: name, selected: false})),
  });
  return [
    group(TRACKS, isMeetings ? 'kRoomsText' : 'kTracksText', tracks),
    group(TAGS, 'kTagsText', tags),
    group(VENUES, 'kVenueText', venues),
  ].filter(({data}) => data.length > 0);
}

/**
 * What the user's choices leave of a schedule: the chosen tracks whole, and of the others the sessions with a chosen
 * venue or tag. Every day stays.
 */
export function filterSchedule(
  days: ScheduleDayRecord[],
  groups: FilterGroupRecord[] | undefined,
  interests: InterestRecord[],
): {days: ScheduleDayRecord[]; count: number} {
  const chosenIn = (wanted: number) =>
    new Set(groups?.find(({order}) => order === wanted)?.data.flatMap(({key, selected}) => (selected ? [key] : [])));
  const [tracks, tags, venues] = [TRACKS, TAGS, VENUES].map(chosenIn);
  const count = tracks.size + tags.size + venues.size;
  if (count === 0) return {days, count};

  const tagids = new Set([...tags].map(name => interests.find(({interest}) => interest === name)?.interestid ?? 0));
  const isWanted = (session: SessionRecord) =>
    venues.has(session.location || '') || tagsOf(session).some(id => tagids.has(id));
  return {
    count,
    days: days.map(day => ({
      ...day,
      tracks: day.tracks
        .map(track => (tracks.has(track.trackname) ? track : {...track, sessions: track.sessions.filter(isWanted)}))
        .filter(({trackname, sessions}) => sessions.length > 0 || trackname === ALL_TRACKS || tracks.has(trackname)),
    })),
  };
}
