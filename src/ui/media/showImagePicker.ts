import {LanguageText} from '@/core/language/LanguageText';
import {inStay} from '@/core/stay';
import {showAlert} from '@/core/ui/showAlert';
import {SKToastMsg} from '@/core/ui/SKToastMsg';
import {hideKeyboard} from '@/platform/keyboard';
import {pickMedia} from '@/platform/mediaPicker';
import {type MediaRequest, type PickedMedia} from '@/platform/mediaPicker.types';
import {showPermission} from '@/ui/permissions/showPermission';
import {placeOf} from './lateMedia';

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
  /** The part of the screen that asks, where `useLateMedia` waits for what comes after the app's end. */
  part?: string;
  onSelect?: MediaListener;
};

type Choice<Value> = {text: string; value: Value};

function choose<Value extends string>(first: Choice<Value>, second: Choice<Value>): Promise<Value | undefined> {
  return new Promise(resolve => {
    let chosen: Value | undefined;
    showAlert(
      {
        title: LanguageText.dynamic.kSelectPlaceholder,
        ternary: first.text,
        primary: second.text,
        showAsSheet: true,
        onPress: button => (chosen = button === 'primary' ? second.value : first.value),
        // An alert closes first and then tells which button it was.
        onRemoved: () => queueMicrotask(() => resolve(chosen)),
      },
      true,
    );
  });
}

function chooseSource() {
  const {kOpenCamera, kChooseFromGalleryText} = LanguageText.dynamic;
  return choose({text: kOpenCamera, value: 'camera'}, {text: kChooseFromGalleryText, value: 'gallery'});
}

/** The system's camera takes either photos or videos. */
function chooseKind() {
  const {kPhotoText, kVideo} = LanguageText.dynamic;
  return choose({text: kPhotoText, value: 'photo'}, {text: kVideo, value: 'video'});
}

function cropOf({mediaType, crop, croping}: ImagePickerRequest): MediaRequest['crop'] {
  if (mediaType === 'video') return undefined;
  return crop ? {width: crop.width ?? 1080, height: crop.height ?? 1920} : croping ? 'free' : undefined;
}

/** Takes a photo or a video from the camera or the gallery. Gives nothing when the user cancels or refuses. */
export async function showImagePicker(request: ImagePickerRequest): Promise<PickedMediaRecord | undefined> {
  const {pickerType, duration, part, onSelect} = request;
  hideKeyboard();
  const source = pickerType === 'both' ? await chooseSource() : pickerType;
  const mediaType = source === 'camera' && request.mediaType === 'any' ? await chooseKind() : request.mediaType;
  if (!source || !mediaType || !(await showPermission(source, true))) return undefined;

  const picking = pickMedia({
    source,
    mediaType,
    crop: cropOf({...request, mediaType}),
    duration,
    place: part && placeOf(part),
    onRefused(reason) {
      const {kUnableToOpen, kVideo, kMax, Kminutes} = LanguageText.dynamic;
      const limit = Number(((duration ?? 0) / 60_000).toFixed(1));
      SKToastMsg.showToast(
        reason === 'tooLong' ? {title: kVideo, subtitle: `${kMax} ${limit} ${Kminutes}`} : {title: kUnableToOpen},
      );
    },
  });
  const media = await inStay(picking);
  if (media) onSelect?.(media.path, media.mime, media.height, media.width);
  return media;
}
