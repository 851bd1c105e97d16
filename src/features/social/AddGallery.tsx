/*
 * Collects one photo and a caption as a draft and sends them to a gallery from the tick in the
 * header. The photo comes from the picker, the caption from the text field, and both are written
 * to the draft as they change. After a successful upload the gallery is fetched anew, and a
 * running contest may lead to a success screen instead of back. While the draft is being sent, the
 * picker, the delete button and the caption are locked.
 */
import {useRoute} from '@react-navigation/native';
import {StyleSheet, View} from 'react-native';
import {SafeAreaView} from 'react-native-safe-area-context';

import {LanguageText} from '@/core/language/LanguageText';
import {type ScreenRoute} from '@/core/navigation/routes';
import {CommonStyles} from '@/core/theme/CommonStyles';
import {SKFontSize, SKMargin} from '@/core/theme/sizes';
import {BackgroundColor, BorderColor, SKColors, TextColor} from '@/core/theme/SKColors';
import {SKIconType} from '@/core/theme/SKIconType';
import {AppImage} from '@/core/ui/AppImage';
import {CustomButton} from '@/core/ui/CustomButton';
import {SKIcon} from '@/core/ui/SKIcon';
import {SKKeyboardAvoidingView} from '@/core/ui/SKKeyboardAvoidingView';
import {SKToastMsg} from '@/core/ui/SKToastMsg';
import {useDraft} from '@/state/appDrafts/useDraft';
import {fetchGallery} from '@/state/appNetworking/appNetworkingThunks';
import {selGalleryContestChallenge} from '@/state/appOther/appOtherSelectors';
import {useAppDispatch, useAppSelector} from '@/state/hooks';
import {newPhoto, sendPhoto} from '@/state/operations/newPhoto';
import {showError} from '@/state/operations/showError';
import {NavButtonType} from '@/ui/header/NavButtonType';
import {useHeader} from '@/ui/header/useHeader';
import {SKTextInput} from '@/ui/input/SKTextInput';
import {useImagePicker} from '@/ui/media/useImagePicker';
import {useRootNavigation} from '@/ui/navigation/useRootNavigation';
import {PageLoading} from '@/ui/web/PageLoading';
import {isContestOver} from './galleryContest';

/**
 * Without a photo there is nothing to send, whereas an empty caption is allowed.
 */
type PhotoDraft = {caption: string; photo?: string};

/** Adds a photo to a gallery. */
export function AddGallery() {
  const {apptabid} = useRoute<ScreenRoute<'AddGallery'>>().params;
  const dispatch = useAppDispatch();
  const {navigate, goBack, isInFront} = useRootNavigation();
  const contest = useAppSelector(state => selGalleryContestChallenge(state, {apptabid}));
  const start = (): PhotoDraft => ({caption: ''});
  // The draft is filed under the kind and the gallery's tab id, so what was begun for one gallery
  // doesn't turn up in another.
  const {content, isReady, isSending, change, send} = useDraft({kind: 'photo', id: apptabid, start, thing: newPhoto});
  const {photo, caption} = content;

  const save = async () => {
    const {kAdImageToSave, kUploadFailed, kImageUploaded} = LanguageText.dynamic;
    // This check comes before sending, so a caption alone gives a message and starts no upload.
    if (!photo) return showError(kAdImageToSave);
    const isSaved = await send({apptabid, caption, path: photo}, sendPhoto);
    // null is neither success nor failure: it ends here without a message and leaves the screen
    // open. It must be tested before the falsy check below, which would report it as a failed
    // upload.
    if (isSaved === null) return undefined;
    if (!isSaved) return showError(kUploadFailed);
    SKToastMsg.showToast({title: kImageUploaded, type: 'success'});
    // The fetch isn't awaited, so leaving the screen doesn't depend on it.
    void dispatch(fetchGallery({apptabid, anew: true}));
    // The success screen needs a contest that isn't over and this screen still in front. The last
    // is asked only now because the user can move elsewhere during the upload. In the other cases
    // it goes back.
    return contest && !isContestOver(contest) && isInFront() ? navigate('GalleryUploadSuccess') : goBack();
  };
  // The header is set above the early return for loading, since hooks have to run on each render.
  useHeader({
    text: LanguageText.dynamic.kAddGallery,
    right: NavButtonType.TickCircle,
    actions: {[NavButtonType.TickCircle]: () => void save()},
  });

  // The change names only the field it touches, here the photo, just as the caption field names
  // only the caption.
  const pick = useImagePicker('photo', ({path}) => change(() => ({photo: path})));
  const {KAddPhotosText, kDeleteText, kAddYouCaption} = LanguageText.dynamic;

  // The caption field takes its text as a default value, which counts only when the field first
  // appears. Showing it before the draft is ready would leave a stored caption out.
  if (!isReady) return <PageLoading />;
  return (
    <SKKeyboardAvoidingView style={[CommonStyles.flexOne, BackgroundColor()]}>
      <SafeAreaView edges={['bottom']} style={[CommonStyles.flexOne, CommonStyles.narrow, styles.page]}>
        <View style={[CommonStyles.alignSelfStart, styles.box]}>
          <CustomButton
            accessibilityLabel={KAddPhotosText}
            disabled={isSending}
            onPress={() => void pick({mediaType: 'photo', pickerType: 'both', croping: true})}
            style={[StyleSheet.absoluteFill, CommonStyles.flexCenter, styles.frame, BorderColor(SKColors.grey300)]}
          >
            {photo ? (
              <AppImage
                source={{uri: photo}}
                resizeMode="cover"
                showPlaceholder={false}
                isStatic
                style={StyleSheet.absoluteFill}
              />
            ) : (
              <SKIcon icon={SKIconType.imageAdd} size={SKFontSize.size20} color={SKColors.grey500} />
            )}
          </CustomButton>
          {photo && (
            <CustomButton
              accessibilityLabel={kDeleteText}
              hitSlop={SKMargin.m8}
              disabled={isSending}
              onPress={() => change(() => ({photo: undefined}))}
              style={[styles.remove, BackgroundColor()]}
            >
              <SKIcon icon={SKIconType.crossCircleFill} size={SKFontSize.size20} color={SKColors.grey400} />
            </CustomButton>
          )}
        </View>
        <SKTextInput
          multiline
          defaultValue={caption}
          onChangeText={text => change(() => ({caption: text}))}
          border={false}
          editable={!isSending}
          placeholder={kAddYouCaption}
          textStyle={TextColor(SKColors.grey500)}
          containerStyle={styles.caption}
          style={CommonStyles.flexOne}
        />
      </SafeAreaView>
    </SKKeyboardAvoidingView>
  );
}

/**
 * The box is 150 high and, at a ratio of 1.3, 195 wide. The picker button fills it, and the delete
 * button lies over its upper corner at the end side, which follows the writing direction.
 */
const styles = StyleSheet.create({
  page: {padding: SKMargin.m16, gap: SKMargin.m16},
  box: {height: 150, aspectRatio: 1.3},
  frame: {borderWidth: 1, borderRadius: SKMargin.m8, overflow: 'hidden'},
  remove: {position: 'absolute', top: SKMargin.m4, end: SKMargin.m4, borderRadius: 12},
  caption: {flex: 1, alignItems: 'stretch', paddingHorizontal: 0},
});
