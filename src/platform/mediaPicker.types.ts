export interface PickedMedia {
  /** Address ("file://") of a copy in the app's own folder, which stays until it is removed. */
  path: string;
  mime: string;
  width: number;
  height: number;
  filename?: string;
}

export interface MediaRequest {
  source: 'camera' | 'gallery';
  mediaType: 'photo' | 'video' | 'any';
  /** Size in pixels of the finished photo; `free` lets the user choose the part without a fixed size. */
  crop?: {width: number; height: number} | 'free';
  /** Longest video in milliseconds. */
  duration?: number;
  /** Names who asks, for `takeLateMedia`. */
  place?: string;
  /** Something was chosen that can't be taken. */
  onRefused?(reason: 'tooLong' | 'broken'): void;
}

export interface MediaPickerModule {
  /** Gives nothing when the user cancels or the system fails. */
  pickMedia(request: MediaRequest): Promise<PickedMedia | undefined>;
  isPickerOpen(): boolean;
  /** Brings what the camera took to where `takeLateMedia` finds it after a restart of the app. */
  rescueMedia(): Promise<void>;
  /** What the camera took while the system ended the app behind it, and for whom. It is told once. */
  takeLateMedia(): Promise<{place: string; media: PickedMedia} | undefined>;
}
