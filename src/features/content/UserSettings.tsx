/*
 * Lays out the settings rows from what `useUserSettings` returns, with the exit button below them.
 * The hook decides what is on offer and how it changes, while this screen only draws it.
 */
import {ScrollView, StyleSheet, View} from 'react-native';
import {SafeAreaView} from 'react-native-safe-area-context';

import {LanguageText} from '@/core/language/LanguageText';
import {CommonStyles} from '@/core/theme/CommonStyles';
import {SKMargin} from '@/core/theme/sizes';
import {BackgroundColor, SKColors} from '@/core/theme/SKColors';
import {SKButton} from '@/core/ui/SKButton';
import {useRootNavigation} from '@/ui/navigation/useRootNavigation';
import {SettingRow} from './components/SettingRow';
import {useUserSettings} from './useUserSettings';

/** What the user can set within an event, and the way out of it. */
export function UserSettings() {
  const {navigate} = useRootNavigation();
  // `sounds` always has a row. The others may be missing, and then their row or button is left
  // out, so a setting is withdrawn in the hook and not here.
  const {sounds, pushes, appearance, language, hasMeetingSettings, exit} = useUserSettings();
  const texts = LanguageText.dynamic;
  // The empty view before the exit button takes up the spare height and so pushes the button to
  // the foot of the screen.
  return (
    <SafeAreaView edges={['bottom']} style={[CommonStyles.flexOne, BackgroundColor(SKColors.grey50)]}>
      <ScrollView contentContainerStyle={[CommonStyles.narrow, styles.content]}>
        <SettingRow title={texts.kInteractionSound} description={texts.kInteractionSoundDesc} toggle={sounds} />
        {pushes && (
          <SettingRow title={texts.kPushNotifications} description={texts.kPushNotificationDesc} toggle={pushes} />
        )}
        {appearance && (
          <SettingRow title={texts.kDarkModeSettings} description={texts.kDarkModeSettingsDesc} choice={appearance} />
        )}
        {language && (
          <SettingRow title={texts.kChooseLanguage} description={texts.kChooseLanguageDesc} choice={language} />
        )}
        {hasMeetingSettings && (
          <SettingRow
            title={texts.KMeetingSetting}
            description={texts.kMeetingSettingDesc}
            choice={{open: () => navigate('MeetingSetting')}}
          />
        )}
        <View style={CommonStyles.flexOne} />
        {exit && <SKButton type="secondary" text={exit.text} onPress={exit.ask} />}
      </ScrollView>
    </SafeAreaView>
  );
}

/**
 * `flexGrow` makes the content at least as high as the screen, which gives the empty view its
 * room. Longer content still scrolls, with the button right after the last row.
 */
const styles = StyleSheet.create({content: {flexGrow: 1, padding: SKMargin.m16, gap: SKMargin.m8}});
