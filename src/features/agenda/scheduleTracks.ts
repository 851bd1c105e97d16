import {Common} from '@/core/common/Common';
import {dayjs} from '@/core/common/dayjs';
import {APP_CONFIGS} from '@/core/constants/appConstants';
import {LanguageText} from '@/core/language/LanguageText';
import {type ScheduleDayRecord, type ScheduleTrackRecord, type SessionRecord} from '@/core/records/contentRecords';
import {ALL_TRACKS} from './scheduleFilter';

export type ScheduleView = 'grid' | 'time' | 'calendar';

/** The views as the setting counts them. */
export const scheduleViews: readonly ScheduleView[] = ['grid', 'time', 'calendar'];

export const isToday = (date: string | undefined) => date === dayjs().format('YYYY-MM-DD');

/** How lists of tracks name one: two of them have no name of their own but a mark. */
export function trackTitle(trackname: string | null | undefined): string {
  const {kAll, kSessionsText} = LanguageText.dynamic;
  if (trackname === ALL_TRACKS) return kAll;
  return !trackname || trackname === APP_CONFIGS.noTrack ? kSessionsText : trackname;
}

/** The calendar shows no entry for all tracks together. */
const ownTracks = (day: ScheduleDayRecord) => day.tracks.filter(({trackname}) => trackname !== ALL_TRACKS);

/** The tracks that a view shows of a day; by time it is one for all. What ended before `since` is then left out. */
export function tracksInView(
  day: ScheduleDayRecord | undefined,
  view: ScheduleView,
  since?: number,
): ScheduleTrackRecord[] {
  if (!day) return [];
  if (view === 'calendar') return ownTracks(day);
  if (view === 'grid') return day.tracks;
  const cut = since === undefined ? '' : Common.toMySqlDateTime(dayjs(since));
  const sessions = day.tracks
    .flatMap(track => track.sessions)
    .filter(({endtime_gmt}) => endtime_gmt > cut)
    .sort((a, b) => (a.starttime < b.starttime ? -1 : Number(a.starttime > b.starttime)));
  return [{scheduletrackid: 0, trackname: ALL_TRACKS, sessions}];
}

/** Where a schedule opens on an event day: today, in the calendar at a track where something runs. */
export function placeOfToday(days: ScheduleDayRecord[], view: ScheduleView) {
  const day = days.findIndex(({scheduledate}) => isToday(scheduledate));
  if (day < 0) return undefined;
  const live =
    view === 'calendar' ? ownTracks(days[day]).findIndex(track => track.sessions.some(Common.isSessionLive)) : -1;
  return {day, track: live < 0 ? undefined : live};
}

/** The same track in another view: the calendar lacks the entry that joins all. */
export function trackAfterChange(track: number, day: ScheduleDayRecord, from: ScheduleView, to: ScheduleView): number {
  const isJoined = day.tracks.some(({trackname}) => trackname === ALL_TRACKS);
  if (track === 0 || !isJoined || (from === 'calendar') === (to === 'calendar')) return track;
  return to === 'calendar' ? track - 1 : track + 1;
}

export type ScheduleRow =
  {kind: 'heading'; key: string; trackname: string} | {kind: 'session'; key: string; session: SessionRecord};

/** The rows of a page of the pager. The first of several pages joins all tracks, each under its name. */
export function pageRows(tracks: ScheduleTrackRecord[], page: number): ScheduleRow[] {
  const isJoined = page === 0 && tracks.length > 1;
  const seen = new Map<number, number>();
  const sessionRow = (session: SessionRecord): ScheduleRow => {
    // A session can stand in several tracks.
    const before = seen.get(session.sessionid) ?? 0;
    seen.set(session.sessionid, before + 1);
    return {kind: 'session', key: `${session.sessionid}/${before}`, session};
  };
  return (isJoined ? tracks : tracks.slice(page, page + 1)).flatMap(({scheduletrackid, trackname, sessions}) => {
    const rows = sessions.map(sessionRow);
    if (!isJoined || (trackname === ALL_TRACKS && sessions.length === 0)) return rows;
    return [{kind: 'heading', key: `heading ${scheduletrackid}`, trackname}, ...rows];
  });
}
