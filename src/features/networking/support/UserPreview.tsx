/*
 * Shows an organiser the person behind a support chat, in a sheet with the actions for them. The
 * id decides what appears: above 0 the profile and the welcome email, otherwise a notice that the
 * address is not registered. Marking the chat as resolved is offered in both cases and, when it
 * succeeds, closes the sheet and leaves the screen beneath it.
 */
import {StyleSheet, View} from 'react-native';

import {LanguageText} from '@/core/language/LanguageText';
import {NavigationUtil} from '@/core/navigation/NavigationUtil';
import {CommonStyles} from '@/core/theme/CommonStyles';
import {SKFontSize, SKMargin} from '@/core/theme/sizes';
import {BackgroundColor, SKColors} from '@/core/theme/SKColors';
import {ScreenOverlayManager} from '@/core/ui/ScreenOverlayManager';
import {SKButton} from '@/core/ui/SKButton';
import {SKTextLabel} from '@/core/ui/SKTextLabel';
import {resolveSupportChat} from '@/state/operations/chatOperations';
import {sendAttendeeEmailComfirmation} from '@/state/operations/organiserOperations';
import {PasscodeButton} from '@/ui/people/PasscodeButton';
import {ProfileImage} from '@/ui/people/ProfileImage';
import {ProfileName} from '@/ui/people/ProfileName';
import {Sheet} from '@/ui/popups/Sheet';
import {passcodeOf} from './useSupportChatList';

/**
 * What the caller has to supply; `modalId` is kept apart from it, as it concerns the overlay that
 * holds the sheet.
 */
export type UserPreviewRequest = {
  title: string;
  /** 0 for an address that nobody has registered with. */
  appuserid: number;
  /**
   * Used for more than display: the passcode lookup, the welcome email and resolving the chat all
   * go by this address, which is why they need no id.
   */
  useremail: string;
};

/** Whom an organiser talks with, and what can be done for them. */
export function UserPreview({title, appuserid, useremail, modalId}: UserPreviewRequest & {modalId?: string}) {
  // Looked up by address, so it can exist even for somebody without an id; an empty result leaves
  // the passcode button out.
  const passcode = passcodeOf(useremail);
  const texts = LanguageText.dynamic;

  // Waits for the reply before anything closes, so that a failure leaves the organiser where they
  // were, with the button at hand to try again.
  const resolve = async () => {
    const reply = await resolveSupportChat(useremail);
    // `Number` accepts the code as a number or as a string. With no reply it yields NaN, which
    // differs from 200 as well, so that case stops here too.
    if (Number(reply?.code) !== 200) return;
    // The sheet lies over the chat, so it is hidden first; going back alone would leave the
    // conversation but not ask the overlay to close.
    ScreenOverlayManager.hide(modalId);
    NavigationUtil.goBack();
  };
  return (
    <Sheet>
      <View style={styles.sheet}>
        <SKTextLabel text={title} fontType="medium" fontSize={SKFontSize.size18} accessibilityRole="header" />
        {appuserid > 0 ? (
          <View style={[CommonStyles.row, styles.person]}>
            <ProfileImage appuserid={appuserid} />
            <View style={CommonStyles.flexOne}>
              <ProfileName appuserid={appuserid} color={SKColors.theme} />
              <SKTextLabel text={useremail} fontSize={SKFontSize.size14} />
            </View>
          </View>
        ) : (
          <View style={[CommonStyles.borderRadiusStandard, styles.notice, BackgroundColor(SKColors.orange50)]}>
            <SKTextLabel text={texts.kThisEmailNotRegistered} fontSize={SKFontSize.size14} />
          </View>
        )}
        {appuserid > 0 && (
          <SKButton text={texts.kSendWelcomeEmail} onPress={() => void sendAttendeeEmailComfirmation(useremail)} />
        )}
        {!!passcode && <PasscodeButton passcode={passcode} />}
        <SKButton text={texts.kMarkResolved} onPress={() => void resolve()} />
      </View>
    </Sheet>
  );
}

const styles = StyleSheet.create({
  sheet: {padding: SKMargin.m16, gap: SKMargin.m12},
  person: {gap: SKMargin.m12},
  notice: {padding: SKMargin.m12},
});
