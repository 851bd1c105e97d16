import {type SessionRecord} from '@/core/records/contentRecords';
import {type InterestRecord} from '@/core/records/eventRecords';

const videoFields = [
  ['videolink', 'restrictstarttime1'],
  ['additionalvideo1', 'restrictstarttime2'],
  ['additionalvideo2', 'restrictstarttime3'],
  ['additionalvideo3', 'restrictstarttime4'],
  ['additionalvideo4', 'restrictstarttime5'],
] as const;

type SessionVideo = {
  videourl: string;
  videokey: (typeof videoFields)[number][0];
  /** The video can't be opened before the session starts. */
  restrictstarttime: NonNullable<SessionRecord['restrictstarttime1']>;
};

export function arrSessionVideos(session: Partial<SessionRecord>): SessionVideo[] {
  return videoFields.flatMap(([videokey, lock]) => {
    const videourl = session[videokey];
    return videourl ? [{videourl, videokey, restrictstarttime: session[lock] || false}] : [];
  });
}

export function arrSessionTags(session: Partial<SessionRecord>, interests: InterestRecord[]): InterestRecord[] {
  const ids = session.tags?.split(',') ?? [];
  return ids.flatMap(id => interests.find(interest => interest.interestid === parseInt(id, 10)) ?? []);
}

export function arrSessionFiles(session: Partial<SessionRecord>): string[] {
  const {file1, file2, file3, file4, file5} = session;
  return [file1, file2, file3, file4, file5].filter(file => file !== null && file !== undefined);
}
