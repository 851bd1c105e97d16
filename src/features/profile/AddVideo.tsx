/*
 * Hands the route's parameters to MediaUpload; mediaType comes after them, so 'video' wins over
 * any value there.
 */
import {useRoute} from '@react-navigation/native';

import {type ScreenRoute} from '@/core/navigation/routes';
import {MediaUpload} from './components/MediaUpload';

/** Adds videos to a profile. */
export function AddVideo() {
  return <MediaUpload {...useRoute<ScreenRoute<'AddVideo'>>().params} mediaType="video" />;
}
