import {type PickedMediaRecord} from './showImagePicker';

export type MediaPreviewRequest = {
  media: Pick<PickedMediaRecord, 'path' | 'mime'>;
  /** The caption may be empty. */
  onSend: (caption: string) => void;
};

export function showMediaPreview(_request: MediaPreviewRequest): void {}
