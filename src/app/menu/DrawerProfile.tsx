/*
 * Draws the head of the side menu: a greeting that acts as one large button, a settings button
 * inside it, and the shortcuts beneath. Login state and user come from the store and decide both
 * the wording and where a touch leads. Profile and sign-in are requested through app events, while
 * settings are reached by direct navigation. `messages` and `onOpen` are not used here but go on
 * to the shortcuts.
 */
import {StyleSheet, View} from 'react-native';
import {SafeAreaView} from 'react-native-safe-area-context';

import {EventNames} from '@/core/events/EventNames';
import {Events} from '@/core/events/Events';
import {LanguageText} from '@/core/language/LanguageText';
import {type MenuTabRecord} from '@/core/records/eventRecords';
import {CommonStyles} from '@/core/theme/CommonStyles';
import {SKFontSize, SKMargin} from '@/core/theme/sizes';
import {BackgroundColor, SKColors} from '@/core/theme/SKColors';
import {SKIconType} from '@/core/theme/SKIconType';
import {CustomButton} from '@/core/ui/CustomButton';
import {SKButton} from '@/core/ui/SKButton';
import {selIsLoggedIn, selUserInfo} from '@/state/appUser/appUserSelectors';
import {useAppSelector} from '@/state/hooks';
import {useRootNavigation} from '@/ui/navigation/useRootNavigation';
import {ProfileName} from '@/ui/people/ProfileName';
import {DrawerShortcuts} from './DrawerShortcuts';
import {type MenuEntry} from './useMenuEntries';

type DrawerProfileProps = {messages?: MenuTabRecord; onOpen: (entry: MenuEntry) => void};

/** Greets the user above the menu list: the way to their profile, their settings and what is theirs. */
export function DrawerProfile({messages, onOpen}: DrawerProfileProps) {
  const {navigate} = useRootNavigation();
  const isLoggedIn = useAppSelector(selIsLoggedIn);
  const user = useAppSelector(selUserInfo);
  const {kHeyThere, kMyProfile, kTapToLogin, kSettings} = LanguageText.dynamic;

  // Needs both the login and the user record, because the event carries the user's id. If either
  // is absent, the touch asks for sign-in instead.
  const openProfile = () => {
    if (isLoggedIn && user) Events.trigger(EventNames.OpenUserProfile, {userid: user?.appuserid});
    else Events.trigger(EventNames.OpenSignIn);
  };

  // The first button is only a label: `pointerEvents="none"` lets touches fall through to the
  // surrounding `CustomButton`, which runs `openProfile`. The settings button stays outside that
  // wrapper so that it takes its own touches. The name uses `||`, so an empty username shows the
  // general greeting just as a missing one does.
  const greeting = (
    <>
      <ProfileName name={user?.username || kHeyThere} fontSize={SKFontSize.size18} numberOfLines={2} disabled />
      <View style={[CommonStyles.flexRow, styles.buttons]}>
        <View pointerEvents="none">
          <SKButton
            text={isLoggedIn ? kMyProfile.toLocaleUpperCase() : kTapToLogin}
            fontSize={SKFontSize.size10}
            focusable={false}
            style={styles.button}
          />
        </View>
        <SKButton
          text={kSettings.toLocaleUpperCase()}
          icon={SKIconType.gear}
          fontSize={SKFontSize.size10}
          hitSlop={SKMargin.m12}
          onPress={() => navigate('UserSettings')}
          style={styles.button}
        />
      </View>
    </>
  );
  return (
    <SafeAreaView edges={['top']} style={BackgroundColor(SKColors.grey10)}>
      <CustomButton onPress={openProfile} style={styles.profile}>
        {greeting}
      </CustomButton>
      <DrawerShortcuts messages={messages} onOpen={onOpen} />
    </SafeAreaView>
  );
}

const styles = StyleSheet.create({
  profile: {padding: SKMargin.m16, gap: SKMargin.m8},
  buttons: {flexWrap: 'wrap', gap: SKMargin.m8},
  button: {height: 28, borderRadius: 14, paddingHorizontal: SKMargin.m12},
});
