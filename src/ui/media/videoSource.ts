import {NetworkAPI} from '@/core/http/NetworkAPI';

/** What a player takes for a video. The server keeps a still image beside each of its own; others have none. */
export function videoSource(path: string): {video: {uri: string}; poster?: string} {
  const isLocal = path.startsWith('file://');
  return {
    video: NetworkAPI.getVideoPath(path) ?? {uri: ''},
    poster: isLocal ? undefined : NetworkAPI.getVideoThumbPath(path)?.uri,
  };
}
