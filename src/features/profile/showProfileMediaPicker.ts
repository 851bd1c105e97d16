import {Common} from '@/core/common/Common';
import {LanguageText} from '@/core/language/LanguageText';
import {type UserRecord} from '@/core/records/userRecords';
import {CommonStyles} from '@/core/theme/CommonStyles';
import {type ImagePickerRequest, type MediaListener, showImagePicker} from '@/ui/media/showImagePicker';
import {showPicker} from '@/ui/pickers/showPicker';

type ProfileMediaRequest = Pick<ImagePickerRequest, 'part'> & {
  /** Tells what there is to remove. */
  userInfo: Pick<UserRecord, 'profileurl' | 'videourl' | 'frameurl'>;
  hasFrames: boolean;
  /** With an empty path something is to be removed, or a frame is wanted: the kind tells which. */
  onSelect: MediaListener;
};

const square = {width: 1200, height: 1200};

/** By the ids of their rows. */
const picks: ImagePickerRequest[] = [
  {mediaType: 'photo', pickerType: 'camera', crop: square},
  {mediaType: 'video', pickerType: 'camera'},
  {mediaType: 'photo', pickerType: 'gallery', crop: square},
  {mediaType: 'video', pickerType: 'gallery'},
];

const kinds: Record<number, string> = {4: 'frame', 5: 'image', 6: 'video', 7: 'remove-frame'};

/** Offers what can be done with the user's own picture. */
export function showProfileMediaPicker({userInfo, hasFrames, part, onSelect}: ProfileMediaRequest): void {
  const texts = LanguageText.dynamic;
  const rows: [id: number, title: string, isOffered: boolean][] = [
    [0, texts.kTakePhoto, true],
    [1, texts.kTakeVideo, true],
    [2, texts.kUploadPhoto, true],
    [3, texts.kUploadVideo, true],
    [4, texts.kAddFrame, hasFrames],
    [5, texts.kRemoveProfilePic, Common.isHavingContent(userInfo.profileurl)],
    [6, texts.kRemoveProfileVideo, Common.isHavingContent(userInfo.videourl)],
    [7, texts.kRemoveFrame, Common.isHavingContent(userInfo.frameurl)],
  ];
  showPicker({
    data: rows
      .filter(([, , isOffered]) => isOffered)
      .map(([id, title]) => ({
        id,
        title,
        type: id > 4 ? 'destructive' : 'normal',
        txtStyle: CommonStyles.textCenter,
      })),
    onSelect: id => {
      if (id in kinds) onSelect('', kinds[id], 0, 0);
      else void showImagePicker({...picks[id], part, onSelect});
    },
  });
}
