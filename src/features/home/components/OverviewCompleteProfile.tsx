/*
 * Draws a card that asks for a profile picture and takes the user through adding one. The button
 * opens the picker, the picked file goes to upload, and the user that comes back is written to the
 * store. The selector for the picture then sees the change and the card disappears. While the
 * upload runs, the button shows a loader.
 */
import {useState} from 'react';
import {StyleSheet, View} from 'react-native';

import {updateUserInfo} from '@/app/setup/updateUserInfo';
import {Common} from '@/core/common/Common';
import {LanguageText} from '@/core/language/LanguageText';
import {CommonStyles} from '@/core/theme/CommonStyles';
import {images} from '@/core/theme/images';
import {SKFontSize, SKMargin} from '@/core/theme/sizes';
import {SKColors} from '@/core/theme/SKColors';
import {SKIconType} from '@/core/theme/SKIconType';
import {AppImage} from '@/core/ui/AppImage';
import {LayoutAnimationUtil} from '@/core/ui/LayoutAnimationUtil';
import {SKButton} from '@/core/ui/SKButton';
import {SKTextLabel} from '@/core/ui/SKTextLabel';
import {SKToastMsg} from '@/core/ui/SKToastMsg';
import {selWindowWidth} from '@/state/appSettings/appSettingsSelectors';
import {selUserInfo} from '@/state/appUser/appUserSelectors';
import {logGamification} from '@/state/gamification/logGamification';
import {useAppDispatch, useAppSelector} from '@/state/hooks';
import {uploadProfileMedia} from '@/state/operations/profileOperations';
import {type PickedMediaRecord} from '@/ui/media/showImagePicker';
import {useImagePicker} from '@/ui/media/useImagePicker';
import {Panel} from './Panel';

/**
 * Both sides of the square to which a picked photo is cropped.
 */
const SIDE = 300;

/** Asks users without a picture for one. */
export function OverviewCompleteProfile() {
  const dispatch = useAppDispatch();
  // The window without the margins on both sides. The banner fills this width at 0.224 of it in
  // height, so 360 gives 80.64.
  const width = useAppSelector(selWindowWidth) - 2 * SKMargin.m12;
  // Asks only whether there is a picture, so that other changes to the user do not draw the card
  // again.
  const hasPicture = useAppSelector(state => Common.isHavingContent(selUserInfo(state)?.profileurl));
  const [isBusy, setBusy] = useState(false);

  // Called with the picked file. Store, message and gamification follow only a successful upload.
  const upload = async ({path, mime}: PickedMediaRecord) => {
    setBusy(true);
    const user = await uploadProfileMedia(path, mime, 'image');
    // Cleared before the result is looked at, so that the button is ready again after an upload
    // that returned no user. In that case the card simply stays for another try.
    setBusy(false);
    if (!user) return;
    SKToastMsg.showToast({title: LanguageText.dynamic.kProfileUpdated, type: 'success'});
    // Comes before the dispatch because a layout animation applies to the next change of layout,
    // which here is the card leaving the dashboard.
    LayoutAnimationUtil.animateEaseInOut(true);
    void dispatch(updateUserInfo(user));
    logGamification('completeprofile', undefined, 'uploadimage');
  };

  const pick = useImagePicker('own picture', picked => void upload(picked));
  // Has to stay below the hooks: the card goes from drawn to empty while mounted, and React does
  // not allow the number of hooks to change.
  if (hasPicture) return null;

  const {kCompleteURProfile, kURProfileSubTitle, kAddPictureText} = LanguageText.dynamic;
  return (
    <Panel style={[CommonStyles.marginTopStandard, CommonStyles.hideOverflow]}>
      <AppImage
        source={images.overview.completeProfile}
        isAsset
        resizeMode="cover"
        style={{width, height: width * 0.224}}
      />
      <View style={[CommonStyles.paddingStandard, styles.texts]}>
        <SKTextLabel text={kCompleteURProfile} fontSize={SKFontSize.size18} />
        <SKTextLabel text={kURProfileSubTitle} fontSize={SKFontSize.size14} color={SKColors.grey400} />
        <SKButton
          text={kAddPictureText}
          icon={SKIconType.plus}
          fontSize={SKFontSize.size14}
          showLoader={isBusy}
          onPress={() => void pick({mediaType: 'photo', pickerType: 'both', crop: {width: SIDE, height: SIDE}})}
          style={[CommonStyles.marginTop8, CommonStyles.alignSelfStart, styles.button]}
        />
      </View>
    </Panel>
  );
}

const styles = StyleSheet.create({texts: {gap: SKMargin.m4}, button: {height: 44, minWidth: 160}});
