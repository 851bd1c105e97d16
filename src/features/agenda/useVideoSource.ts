import {useMemo, useState} from 'react';

import {useAnswer} from '@/core/http/useAnswer';
import {findVimeoSource, sourceOf, type VideoSource} from './sessionVideo';

/** What a link plays in; nothing as long as that is being asked. A link that can't be played shows as a page. */
export function useVideoSource(link: string) {
  const known = useMemo(() => sourceOf(link), [link]);
  const {value: found} = useAnswer(!known && findVimeoSource, [link]);
  const [page, setPage] = useState<VideoSource>();
  return {source: page ?? known ?? found, showAsPage: () => setPage({type: 'page', url: link})};
}
