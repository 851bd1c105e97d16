import {NavigationUtil} from '@/core/navigation/NavigationUtil';
import {type NewSocialPost, type SocialPostRecord} from '@/core/records/socialRecords';
import {findWaiting} from '@/state/appDrafts/drafts';
import {showImagePicker} from '@/ui/media/showImagePicker';
import {newPost} from './sendSocialPost';

const LONGEST_VIDEO = 300_000;

export const openStory = (mediaPath: string, mimeType?: string) =>
  NavigationUtil.navigate('AddPulsePost', {media: {mediaPath, mimeType}});

/** Lets the user choose a photo or video and leads on to its story. One that the app's end broke off comes first. */
export async function addStory(): Promise<void> {
  const begun = await findWaiting<NewSocialPost, NewSocialPost, SocialPostRecord>('story', newPost);
  const [media] = begun?.others ?? [];
  if (media) return openStory(media.uri, media.mime);
  const picked = await showImagePicker({
    mediaType: 'any',
    pickerType: 'both',
    croping: true,
    duration: LONGEST_VIDEO,
    part: 'story',
  });
  return picked && openStory(picked.path, picked.mime);
}
