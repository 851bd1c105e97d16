import {NetworkAPI} from '@/core/http/NetworkAPI';
import {type EventRecord} from '@/core/records/eventRecords';

const MEDIA = [
  ['icon', 'eventicon'],
  ['cover', 'eventcover'],
  ['coverVideo', 'covervideo'],
  ['splash', 'splashimg'],
  ['splashVideo', 'splashvideo'],
] as const;

/** Starts to fetch the event's pictures and videos that the stored event did not have. */
export function downloadEventMedia(event: EventRecord, former: EventRecord | undefined): void {
  for (const [place, column] of MEDIA) {
    if (event.imgpaths[place] !== former?.imgpaths[place]) void NetworkAPI.downloadFile(event[column]);
  }
}
