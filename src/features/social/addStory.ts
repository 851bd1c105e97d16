import {NavigationUtil} from '@/core/navigation/NavigationUtil';
import {showImagePicker} from '@/ui/media/showImagePicker';
import {findUnsentPost} from './sendSocialPost';

const LONGEST_VIDEO = 300_000;

/** Lets the user choose a photo or video and leads on to its story. One that the app's end broke off comes first. */
export async function addStory(): Promise<void> {
  if (findUnsentPost(true)) return NavigationUtil.navigate('AddPulsePost');
  const picked = await showImagePicker({
    mediaType: 'any',
    pickerType: 'both',
    croping: true,
    duration: LONGEST_VIDEO,
  });
  if (picked) NavigationUtil.navigate('AddPulsePost', {media: {mediaPath: picked.path, mimeType: picked.mime}});
  return undefined;
}
