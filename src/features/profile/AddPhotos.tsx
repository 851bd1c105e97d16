/*
 * Hands the route's parameters to MediaUpload; mediaType comes after them, so 'photo' wins over
 * any value there.
 */
import {useRoute} from '@react-navigation/native';

import {type ScreenRoute} from '@/core/navigation/routes';
import {MediaUpload} from './components/MediaUpload';

/** Adds photos to a profile. */
export function AddPhotos() {
  return <MediaUpload {...useRoute<ScreenRoute<'AddPhotos'>>().params} mediaType="photo" />;
}
