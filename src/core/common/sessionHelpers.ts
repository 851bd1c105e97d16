/*
 * Gathers the numbered fields of a session into lists of videos, tags and files, in field order
 * or, for tags, in the order of the text.
 */
import {type SessionRecord, type SessionVideoLinkRecord} from '@/core/records/contentRecords';
import {type InterestRecord} from '@/core/records/eventRecords';

/**
 * The lock's number runs one ahead of the video's: additionalvideo1 goes with restrictstarttime2.
 */
const videoFields = [
  ['videolink', 'restrictstarttime1'],
  ['additionalvideo1', 'restrictstarttime2'],
  ['additionalvideo2', 'restrictstarttime3'],
  ['additionalvideo3', 'restrictstarttime4'],
  ['additionalvideo4', 'restrictstarttime5'],
] as const;

export function arrSessionVideos(session: Partial<SessionRecord>): SessionVideoLinkRecord[] {
  return videoFields.flatMap(([videokey, lock]) => {
    const videourl = session[videokey];
    return videourl ? [{videourl, videokey, restrictstarttime: session[lock] || false}] : [];
  });
}

export function arrSessionTags(session: Partial<SessionRecord>, interests: InterestRecord[]): InterestRecord[] {
  const ids = session.tags?.split(',') ?? [];
  // parseInt skips the blank in "3, 9". An empty piece gives NaN, which equals no id, so it drops
  // out.
  return ids.flatMap(id => interests.find(interest => interest.interestid === parseInt(id, 10)) ?? []);
}

export function arrSessionFiles(session: Partial<SessionRecord>): string[] {
  const {file1, file2, file3, file4, file5} = session;
  // Only null and undefined go; an empty text stays in the list.
  return [file1, file2, file3, file4, file5].filter(file => file !== null && file !== undefined);
}
