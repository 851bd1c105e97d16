import {useRoute} from '@react-navigation/native';
import {useContext, useEffectEvent, useLayoutEffect} from 'react';
import {StyleSheet, View} from 'react-native';

import {APP_CHARACTER_LIMIT} from '@/core/constants/appConstants';
import {LanguageText} from '@/core/language/LanguageText';
import {type ScreenRoute} from '@/core/navigation/routes';
import {CommonStyles} from '@/core/theme/CommonStyles';
import {SKMargin} from '@/core/theme/sizes';
import {BackgroundColor, SKColors} from '@/core/theme/SKColors';
import {ThemeContext} from '@/core/theme/ThemeContext';
import {SKButton} from '@/core/ui/SKButton';
import {SettingRow} from '@/features/content/components/SettingRow';
import {navBarWithProps} from '@/ui/header/navBarWithProps';
import {NavButtonType} from '@/ui/header/NavButtonType';
import {SKKeyboardAwareScrollView} from '@/ui/input/SKKeyboardAwareScrollView';
import {SKTextInput} from '@/ui/input/SKTextInput';
import {MediaItem} from '@/ui/media/MediaItem';
import {useRootNavigation} from '@/ui/navigation/useRootNavigation';
import {useStoryComposer} from './useStoryComposer';

/** Makes a story of a photo or video, or changes one. */
export function AddPulsePost() {
  useContext(ThemeContext);
  const {params} = useRoute<ScreenRoute<'AddPulsePost'>>();
  const {setHeader, goBack} = useRootNavigation();
  const {media, description, describe, switches, share} = useStoryComposer(params);
  const isEdit = !!params && 'editPost' in params;

  const save = useEffectEvent(async () => {
    if (await share()) goBack();
  });
  useLayoutEffect(() => {
    const {kEdit, kNewPostText, kUpdate, kShare} = LanguageText.dynamic;
    setHeader(
      navBarWithProps({
        text: isEdit ? kEdit : kNewPostText,
        right: NavButtonType.Custom,
        customButton: () => (
          <SKButton
            type="text"
            text={isEdit ? kUpdate : kShare}
            onPress={() => void save()}
            style={CommonStyles.paddingHorizontal12}
          />
        ),
      }),
    );
  }, [isEdit, setHeader]);

  const {KdescriptionText, kEnterDescription} = LanguageText.dynamic;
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

const styles = StyleSheet.create({
  content: {padding: SKMargin.m16, gap: SKMargin.m12},
  story: {gap: SKMargin.m12},
  media: {width: 90, height: 160},
  field: {height: 140},
});
