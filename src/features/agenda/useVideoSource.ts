import {useEffect, useState} from 'react';

import {findVimeoSource, sourceOf, type VideoSource} from './sessionVideo';

/** What a link plays in; nothing as long as that is being asked. A link that can't be played shows as a page. */
export function useVideoSource(link: string) {
  const [source, setSource] = useState<VideoSource | undefined>(() => sourceOf(link));
  useEffect(() => {
    if (sourceOf(link)) return undefined;
    let isShown = true;
    void findVimeoSource(link).then(found => isShown && setSource(found));
    return () => {
      isShown = false;
    };
  }, [link]);
  return {source, showAsPage: () => setSource({type: 'page', url: link})};
}
