import {type PickedMedia} from '@/platform/mediaPicker.types';

export type PickedMediaRecord = PickedMedia;

/** The height comes before the width; both are -1 for a document. */
export type MediaListener = (path: string, mime: string, height: number, width: number) => void;

export type ImagePickerRequest = {
  mediaType: 'photo' | 'video' | 'any';
  /** "both" lets the user choose first. */
  pickerType: 'camera' | 'gallery' | 'both';
  /** Size in pixels of the finished photo. */
  crop?: {width?: number; height?: number};
  /** Lets the user cut the photo freely. */
  croping?: boolean;
  /** Longest video in milliseconds. */
  duration?: number;
  onSelect?: MediaListener;
};

/** Gives nothing when the user cancels or refuses. */
export async function showImagePicker(_request: ImagePickerRequest): Promise<PickedMediaRecord | undefined> {
  return undefined;
}
