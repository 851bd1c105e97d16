/*
 * Sends a picked or recorded file one of two ways: a picture goes back to the form through a
 * callback, while video and audio are uploaded at once. Both the picker and media that arrives
 * late end in the same junction, which decides by mime type. Uploads and the removal of the frame
 * or sound share one last step, which puts the returned user record into the store.
 */
import {updateUserInfo} from '@/app/setup/updateUserInfo';
import {Common} from '@/core/common/Common';
import {LanguageText} from '@/core/language/LanguageText';
import {type UserRecord} from '@/core/records/userRecords';
import {askFirst} from '@/core/ui/askFirst';
import {selUserInfo} from '@/state/appUser/appUserSelectors';
import {useAppDispatch, useAppSelector} from '@/state/hooks';
import {updateUserProfileInfo, uploadProfileMedia} from '@/state/operations/profileOperations';
import {showError} from '@/state/operations/showError';
import {useLateMedia} from '@/ui/media/lateMedia';
import {openMedia} from '@/ui/media/openMedia';
import {useRootNavigation} from '@/ui/navigation/useRootNavigation';
import {showAudioRecorder} from './showAudioRecorder';
import {showProfileMediaPicker} from './showProfileMediaPicker';
import {useOfferedFrames} from './useOfferedFrames';

type ProfileMediaOptions = {
  /** The picture in the form. */
  picture: string;
  /** An empty path removes the picture. */
  onPicture: (path: string, mime: string) => void;
  onUploading: (isRunning: boolean) => void;
};

/** The user's own picture, video, sound and frame. All but the picture are saved at once. */
export function useProfileMedia({picture, onPicture, onUploading}: ProfileMediaOptions) {
  const dispatch = useAppDispatch();
  const {navigate} = useRootNavigation();
  const user = useAppSelector(selUserInfo);
  const hasFrames = useOfferedFrames().length > 0;

  // A missing record leaves the store as it was and gives false, so callers learn of a failed save
  // from the result.
  const keep = async (saving: Promise<UserRecord | undefined>) => {
    const saved = await saving;
    if (saved) await dispatch(updateUserInfo(saved));
    return Boolean(saved);
  };

  /** What was recorded must not be lost with the network. */
  const upload = async (path: string, mime: string, kind: 'video' | 'audio') => {
    onUploading(true);
    const isSaved = await keep(uploadProfileMedia(path, mime, kind));
    onUploading(false);
    if (isSaved) return;
    const {kSomethingWentWrongMsg, kTryAgain} = LanguageText.dynamic;
    // The retry closes over the same path, mime and kind, so nothing has to be recorded or picked
    // again. It runs the whole upload, so a second failure asks once more.
    askFirst({title: kSomethingWentWrongMsg, primary: kTryAgain}, () => upload(path, mime, kind));
  };

  const removeFrame = async () => {
    if (!(await keep(updateUserProfileInfo({frameurl: null})))) showError();
  };

  // 'video/mp4' is uploaded, while 'image/jpeg' only changes the form.
  const take = ({path, mime}: {path: string; mime: string}) =>
    mime.includes('video') ? void upload(path, mime, 'video') : onPicture(path, mime);
  useLateMedia('own picture', take);

  const change = () =>
    showProfileMediaPicker({
      userInfo: {...user, profileurl: picture},
      hasFrames,
      part: 'own picture',
      // The two frame kinds are words rather than mime types, so they must be caught before the
      // rest is handed on as a mime.
      onSelect: (path, kind) => {
        if (kind === 'frame') navigate('ProfileFrame');
        else if (kind === 'remove-frame') void removeFrame();
        else take({path, mime: kind});
      },
    });

  const watch = (videourl: string) => openMedia([videourl]);

  const record = () =>
    showAudioRecorder({
      audioRemoteUrl: Common.isHavingContent(user?.audiourl) ? user?.audiourl : undefined,
      onPress: address => {
        if (address) void upload(address, '', 'audio');
      },
      // An empty path with the kind 'audio' stands for removal, and the answer is stored like that
      // of an upload.
      onRemove: () => keep(uploadProfileMedia('', '', 'audio')),
    });

  return {user, change, watch, record};
}
