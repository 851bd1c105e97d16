import {useEffect} from 'react';

import {NetworkAPI} from '@/core/http/NetworkAPI';
import {useAnswer} from '@/core/http/useAnswer';
import {type EventRecord} from '@/core/records/eventRecords';

/** The video of the server plays at the first time, and on to its end also when its download ends before. */
const findVideo = async (path?: string | null) =>
  (await NetworkAPI.isFileDownloaded(path)) ? NetworkAPI.downloadFile(path) : NetworkAPI.getVideoPath(path);

/**
 * The pictures of the event's splash once they lie on the device, and its video. What is missing is fetched, also the
 * cover for the screens that follow.
 */
export function useEventMedia(event: EventRecord | undefined) {
  const {eventicon, eventcover, splashimg, splashvideo, covervideo} = event ?? {};
  const {value: icon} = useAnswer(NetworkAPI.downloadFile, [eventicon]);
  const {value: splash} = useAnswer(NetworkAPI.downloadFile, [splashimg]);
  const {value: splashVideo} = useAnswer(findVideo, [splashvideo]);

  useEffect(() => {
    const fetchOthers = async () => {
      for (const path of [eventcover, splashvideo, covervideo]) await NetworkAPI.downloadFile(path);
    };
    void fetchOthers();
  }, [covervideo, eventcover, splashvideo]);

  return {icon, splash, splashVideo};
}
