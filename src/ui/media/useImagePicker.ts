import {useLateMedia} from './lateMedia';
import {type ImagePickerRequest, type PickedMediaRecord, showImagePicker} from './showImagePicker';

/**
 * Lets a part of a screen ask for photos and videos. `take` also gets what the camera took while the system ended the
 * app, as soon as that part is on screen again.
 */
export function useImagePicker(part: string, take: (media: PickedMediaRecord) => void) {
  useLateMedia(part, take);
  return async (request: Omit<ImagePickerRequest, 'part' | 'onSelect'>): Promise<void> => {
    const picked = await showImagePicker({...request, part});
    if (picked) take(picked);
  };
}
