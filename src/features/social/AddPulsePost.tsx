/*
 * Lays out the composer for a story: a preview, a description and a row of switches. The state and
 * the sending live in the composer hook, which gets the route's parameters, so this screen only
 * connects its values to the inputs. The header's action shares the story and closes the screen on
 * success.
 */
import {useRoute} from '@react-navigation/native';
import {StyleSheet, View} from 'react-native';

import {APP_CHARACTER_LIMIT} from '@/core/constants/appConstants';
import {LanguageText} from '@/core/language/LanguageText';
import {type ScreenRoute} from '@/core/navigation/routes';
import {CommonStyles} from '@/core/theme/CommonStyles';
import {SKMargin} from '@/core/theme/sizes';
import {BackgroundColor, SKColors} from '@/core/theme/SKColors';
import {SettingRow} from '@/features/content/components/SettingRow';
import {useActionHeader} from '@/ui/header/useActionHeader';
import {SKKeyboardAwareScrollView} from '@/ui/input/SKKeyboardAwareScrollView';
import {SKTextInput} from '@/ui/input/SKTextInput';
import {MediaItem} from '@/ui/media/MediaItem';
import {useRootNavigation} from '@/ui/navigation/useRootNavigation';
import {useStoryComposer} from './useStoryComposer';

/** Makes a story of a photo or video, or changes one. */
export function AddPulsePost() {
  const {params} = useRoute<ScreenRoute<'AddPulsePost'>>();
  const {goBack} = useRootNavigation();
  // The media can be missing, in which case the description stands alone. Each switch is spread
  // into a row and keyed by its title, so titles have to differ.
  const {media, description, describe, switches, share} = useStoryComposer(params);
  // The parameters come in more than one shape, and the presence of the key tells them apart. It
  // changes only the header's texts here.
  const isEdit = 'editPost' in params;

  const {KdescriptionText, kEnterDescription, kEdit, kNewPostText, kUpdate, kShare} = LanguageText.dynamic;
  useActionHeader({
    text: isEdit ? kEdit : kNewPostText,
    action: isEdit ? kUpdate : kShare,
    // A falsy result keeps the screen open with what was written, so the user can try again.
    onPress: () => void share().then(isShared => isShared && goBack()),
  });

  return (
    <View style={[CommonStyles.flexOne, BackgroundColor(SKColors.grey50)]}>
      <SKKeyboardAwareScrollView contentContainerStyle={[CommonStyles.narrow, styles.content]}>
        <View style={[CommonStyles.flexRow, styles.story]}>
          {media && (
            <MediaItem
              source={media.uri}
              mime={media.mime}
              bigThumb
              style={[CommonStyles.borderRadiusStandard, styles.media]}
            />
          )}
          <SKTextInput
            title={KdescriptionText}
            placeholder={kEnterDescription}
            defaultValue={description}
            multiline
            maxLength={APP_CHARACTER_LIMIT.pulsePostLimit}
            onChangeText={describe}
            containerStyle={styles.field}
            style={CommonStyles.flexOne}
          />
        </View>
        {switches.map(row => (
          <SettingRow key={row.title} {...row} />
        ))}
      </SKKeyboardAwareScrollView>
    </View>
  );
}

/**
 * The preview is 90 by 160, the 9:16 shape of an upright phone screen.
 */
const styles = StyleSheet.create({
  content: {padding: SKMargin.m16, gap: SKMargin.m12},
  story: {gap: SKMargin.m12},
  media: {width: 90, height: 160},
  field: {height: 140},
});
