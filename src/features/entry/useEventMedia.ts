import {useEffect, useState} from 'react';

import {NetworkAPI} from '@/core/http/NetworkAPI';
import {type FileAddress} from '@/core/http/serverFiles';
import {type EventRecord} from '@/core/records/eventRecords';

type EventMedia = {icon?: FileAddress; splash?: FileAddress; splashVideo?: FileAddress};

/**
 * The pictures of the event's splash once they lie on the device, and its video: from the device or else, at the first
 * time, from the server. What is missing is fetched, also the cover for the screens that follow.
 */
export function useEventMedia(event: EventRecord | undefined): EventMedia {
  const {eventicon, eventcover, splashimg, splashvideo, covervideo} = event ?? {};
  const [media, setMedia] = useState<EventMedia>({});

  useEffect(() => {
    let isShown = true;
    const show = (found: EventMedia) => {
      if (isShown) setMedia(known => ({...known, ...found}));
    };
    const fetchVideos = async () => {
      const isStored = await NetworkAPI.isFileDownloaded(splashvideo);
      // The video must not start again when its download ends.
      show({splashVideo: isStored ? await NetworkAPI.downloadFile(splashvideo) : NetworkAPI.getVideoPath(splashvideo)});
      if (!isStored) await NetworkAPI.downloadFile(splashvideo);
      await NetworkAPI.downloadFile(covervideo);
    };

    void NetworkAPI.downloadFile(eventicon).then(icon => show({icon}));
    void NetworkAPI.downloadFile(splashimg).then(splash => show({splash}));
    void NetworkAPI.downloadFile(eventcover);
    void fetchVideos();
    return () => {
      isShown = false;
    };
  }, [covervideo, eventcover, eventicon, splashimg, splashvideo]);

  return media;
}
