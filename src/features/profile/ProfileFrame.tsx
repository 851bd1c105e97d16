/*
 * Lets the user choose one of the frames that useOfferedFrames returns, see it around the own
 * picture, and save it. A tap on a frame only changes local state, which the preview reads, so
 * nothing reaches the server before the save action in the header runs. Saving sends the address
 * of the frame, passes the answer to the store and then leaves the screen. A failed save keeps the
 * user here with the choice intact.
 */
import {useState} from 'react';
import {ScrollView, StyleSheet, View} from 'react-native';
import {SafeAreaView} from 'react-native-safe-area-context';

import {updateUserInfo} from '@/app/setup/updateUserInfo';
import {NetworkAPI} from '@/core/http/NetworkAPI';
import {LanguageText} from '@/core/language/LanguageText';
import {CommonStyles} from '@/core/theme/CommonStyles';
import {images} from '@/core/theme/images';
import {ImageSize, SKFontSize, SKMargin} from '@/core/theme/sizes';
import {BackgroundColor, BorderColor, SKColors} from '@/core/theme/SKColors';
import {AppImage} from '@/core/ui/AppImage';
import {CustomButton} from '@/core/ui/CustomButton';
import {SKTextLabel} from '@/core/ui/SKTextLabel';
import {SKToastMsg} from '@/core/ui/SKToastMsg';
import {selUserInfo} from '@/state/appUser/appUserSelectors';
import {useAppDispatch, useAppSelector} from '@/state/hooks';
import {updateUserProfileInfo} from '@/state/operations/profileOperations';
import {showError} from '@/state/operations/showError';
import {useActionHeader} from '@/ui/header/useActionHeader';
import {useRootNavigation} from '@/ui/navigation/useRootNavigation';
import {ProfileImage} from '@/ui/people/ProfileImage';
import {useOfferedFrames} from './useOfferedFrames';

/** Lays one of the event's frames over the user's picture. */
export function ProfileFrame() {
  const dispatch = useAppDispatch();
  const {goBack} = useRootNavigation();
  const user = useAppSelector(selUserInfo);
  const offered = useOfferedFrames();
  // Starts with the frame the user already has. React reads this value at the first render alone,
  // so a later change of the stored user does not overwrite a choice made here.
  const [chosen, setChosen] = useState(user?.frameurl);
  const [isSaving, setSaving] = useState(false);

  const {kAddFrame, kSaveText, kProfileUpdated} = LanguageText.dynamic;
  const save = async () => {
    // Without a frame there is nothing to send, so the header action ends here and makes no
    // request.
    if (!chosen) return;
    setSaving(true);
    const saved = await updateUserProfileInfo({frameurl: chosen});
    // An empty answer counts as failure. The busy state is lifted here and not on success, where
    // the header stays busy until the screen is left, so that no second save starts in between.
    if (!saved) {
      setSaving(false);
      return showError();
    }
    SKToastMsg.showToast({title: kProfileUpdated, type: 'success'});
    // Awaited before going back, so that leaving the screen waits for the dispatched update to
    // end.
    await dispatch(updateUserInfo(saved));
    return goBack();
  };
  useActionHeader({text: kAddFrame, action: kSaveText, isBusy: isSaving, onPress: () => void save()});

  return (
    <SafeAreaView edges={['bottom']} style={[CommonStyles.flexOne, BackgroundColor()]}>
      <View style={[CommonStyles.flexCenter, CommonStyles.hideOverflow, styles.preview, BorderColor(SKColors.grey100)]}>
        <AppImage source={images.framebackground} isAsset resizeMode="cover" style={StyleSheet.absoluteFill} />
        <ProfileImage
          appuserid={user?.appuserid ?? 0}
          userInfo={user && {...user, username: user.username ?? ''}}
          frameurl={chosen}
          size={ImageSize(110)}
          radius={ImageSize(55)}
          force
          disabled
        />
      </View>
      <ScrollView contentContainerStyle={[CommonStyles.narrow, CommonStyles.flexRow, styles.frames]}>
        {offered.map(({image, displayname}) => (
          <CustomButton
            key={image}
            accessibilityLabel={displayname}
            aria-selected={image === chosen}
            onPress={() => setChosen(image)}
            style={[CommonStyles.alignCenter, CommonStyles.paddingAverage, styles.frame]}
          >
            <AppImage source={NetworkAPI.getFilePath(image)} style={styles.picture} />
            <SKTextLabel text={displayname} shouldParse fontSize={SKFontSize.size12} textAlign="center" />
          </CustomButton>
        ))}
      </ScrollView>
    </SafeAreaView>
  );
}

/**
 * A width of 33.3% puts three frames in a row, and flexWrap moves the fourth to the next one.
 */
const styles = StyleSheet.create({
  preview: {height: ImageSize(250), borderTopWidth: 1},
  frames: {flexWrap: 'wrap', padding: SKMargin.m12},
  frame: {width: '33.3%', gap: SKMargin.m8},
  picture: {width: 70, height: 70},
});
