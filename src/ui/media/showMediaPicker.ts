/*
 * Shows a list of sources and passes the chosen row on to the image picker or the document picker.
 * Both answer through the same `onSelect`, which isn't called when nothing was picked.
 */
import {LanguageText} from '@/core/language/LanguageText';
import {SKIconType} from '@/core/theme/SKIconType';
import {pickDocument} from '@/platform/documentPicker';
import {showPicker} from '@/ui/pickers/showPicker';
import {type ImagePickerRequest, type MediaListener, showImagePicker} from './showImagePicker';

type MediaPickerRequest = Pick<ImagePickerRequest, 'part'> & {onSelect: MediaListener; excludeDocument?: boolean};

/**
 * Serves as the document row's id and as the number of rows before it, so `slice(0, DOCUMENT)`
 * drops just that row. It has to stay last.
 */
const DOCUMENT = 4;

/** By the ids of their rows. */
const requests: ImagePickerRequest[] = [
  {mediaType: 'photo', pickerType: 'camera', croping: true},
  {mediaType: 'video', pickerType: 'camera'},
  {mediaType: 'photo', pickerType: 'gallery', croping: true},
  {mediaType: 'video', pickerType: 'gallery'},
];

async function takeDocument(onSelect: MediaListener): Promise<void> {
  const document = await pickDocument();
  // A document has no size, so -1 stands for both height and width.
  if (document) onSelect(document.uri, document.type, -1, -1);
}

/** Offers every way to a photo, a video or a document. */
export function showMediaPicker({part, onSelect, excludeDocument = false}: MediaPickerRequest): void {
  const {kSelectPlaceholder, kCapturePhoto, kCaptureVideo, kImageGallery, kVideoGallery, kSelectDocument} =
    LanguageText.dynamic;
  // Ids 0 to 3 are indexes into `requests`; reordering one list means reordering the other: id 2
  // opens the gallery for photos.
  const rows = [
    {id: 0, title: kCapturePhoto, icon: SKIconType.cameraFill},
    {id: 1, title: kCaptureVideo, icon: SKIconType.cameraFill},
    {id: 2, title: kImageGallery, icon: SKIconType.imageFill},
    {id: 3, title: kVideoGallery, icon: SKIconType.video},
    {id: DOCUMENT, title: kSelectDocument, icon: SKIconType.docFill},
  ];
  showPicker({
    title: kSelectPlaceholder,
    data: excludeDocument ? rows.slice(0, DOCUMENT) : rows,
    onSelect: id =>
      void (id === DOCUMENT ? takeDocument(onSelect) : showImagePicker({...requests[id], part, onSelect})),
  });
}
