/*
 * Shows a message over a blurred screen, with buttons to copy, answer or delete it. A button
 * appears only when the caller gives what it needs, so the rights are decided outside. The ways
 * out, such as the back press, a tap on the message area or a finished action, go through `hide`,
 * which closes the overlay by its `modalId`. Deleting takes two steps: `askToDelete` asks, and
 * `remove` runs after the consent.
 */
import {useRef, useState} from 'react';
import {Pressable, StyleSheet, View} from 'react-native';
import {SafeAreaView} from 'react-native-safe-area-context';

import {LanguageText} from '@/core/language/LanguageText';
import {useBackPress} from '@/core/navigation/useBackPress';
import {CommonStyles} from '@/core/theme/CommonStyles';
import {SKMargin} from '@/core/theme/sizes';
import {BackgroundColor, BorderColor, SKColors} from '@/core/theme/SKColors';
import {Appearing} from '@/core/ui/Appearing';
import {askFirst} from '@/core/ui/askFirst';
import {CustomButton} from '@/core/ui/CustomButton';
import {ScreenOverlayManager} from '@/core/ui/ScreenOverlayManager';
import {SKTextLabel} from '@/core/ui/SKTextLabel';
import {SKToastMsg} from '@/core/ui/SKToastMsg';
import {copyText} from '@/platform/clipboard';
import {useDialogFocus} from '@/platform/focus';
import {AppBlur} from '@/ui/popups/AppBlur';
import {AppChatCell, type AppChatCellProps} from './AppChatCell';

/**
 * Without `showActions` the bubble gets no gestures and no button of its own, which would open
 * these actions a second time.
 */
export type ChatActionsProps = Omit<AppChatCellProps, 'replyTo' | 'showActions'> & {
  /** What "Copy" takes; without it there is no such button. */
  copyable?: string | null;
  replyAction?: () => void;
  /** Deletes the message; missing for those who may not. */
  deleteAction?: () => Promise<void>;
  /**
   * The id under which the overlay was shown; `hide` hands it to `ScreenOverlayManager`.
   */
  modalId?: string;
};

/** A message on its own, with what can be done with it. */
export function ChatActions({copyable, replyAction, deleteAction, modalId, ...message}: ChatActionsProps) {
  // Disables the delete button while the deletion runs, so a second one cannot start from here.
  const [isDeleting, setDeleting] = useState(false);
  // Points at the element with the dialog role, for `useDialogFocus` to work on.
  const dialog = useRef<View>(null);
  useDialogFocus(dialog);
  const hide = () => ScreenOverlayManager.hide(modalId);
  // Returning true marks the back press as dealt with, so that it closes this overlay and does not
  // also leave the conversation.
  useBackPress(() => {
    hide();
    return true;
  });
  const {kCopyText, kCopiedToClipboard, kReplyText, kDeleteText, kDeleteComment, kDeleteCommentConfirm} =
    LanguageText.dynamic;

  // The button exists only for a non-empty `copyable`; the fallback is there for the type.
  const copy = () => {
    void copyText(copyable ?? '');
    SKToastMsg.showToast({title: kCopiedToClipboard, type: 'success'});
    hide();
  };
  // The overlay goes first, because answering puts the focus into the input of the conversation
  // beneath.
  const reply = () => {
    hide();
    replyAction?.();
  };
  // The overlay stays until the deletion has ended, so the message remains in view meanwhile.
  const remove = async () => {
    setDeleting(true);
    await deleteAction?.();
    hide();
  };
  const askToDelete = () =>
    askFirst({title: kDeleteComment, desc: kDeleteCommentConfirm, primary: kDeleteText, showAsSheet: true}, remove);

  const plain = [styles.button, CommonStyles.borderWidth1, BorderColor()];
  // The message area fills the room above the buttons and closes on a tap. For types other than
  // 'text' the bubble lets touches through, so a tap on a photo reaches that area and closes the
  // overlay as well.
  return (
    <AppBlur blurAmount={30} style={StyleSheet.absoluteFill}>
      <SafeAreaView
        ref={dialog}
        role="dialog"
        accessibilityViewIsModal
        aria-modal
        aria-label={LanguageText.dynamic.KMoreText}
        style={CommonStyles.flexOne}
      >
        <Appearing style={[CommonStyles.flexOne, CommonStyles.paddingStandard]}>
          <Pressable accessibilityLabel={LanguageText.dynamic.kClose} onPress={hide} style={styles.message}>
            {/* A photo would open below the actions. */}
            <View style={message.chattype !== 'text' && styles.untouched}>
              <AppChatCell {...message} />
            </View>
          </Pressable>
          <View style={[CommonStyles.narrow, styles.buttons]}>
            {!!copyable && (
              <CustomButton onPress={copy} style={plain}>
                <SKTextLabel text={kCopyText} color={SKColors.whiteNoChange} textAlign="center" />
              </CustomButton>
            )}
            {replyAction && (
              <CustomButton onPress={reply} style={plain}>
                <SKTextLabel text={kReplyText} color={SKColors.whiteNoChange} textAlign="center" />
              </CustomButton>
            )}
            {deleteAction && (
              <CustomButton
                disabled={isDeleting}
                onPress={askToDelete}
                style={[styles.button, BackgroundColor(SKColors.red100)]}
              >
                <SKTextLabel text={kDeleteText} color={SKColors.whiteNoChange} textAlign="center" />
              </CustomButton>
            )}
          </View>
        </Appearing>
      </SafeAreaView>
    </AppBlur>
  );
}

/**
 * `flex-end` sets the message right above the buttons, and the hidden overflow cuts a long one at
 * its top instead of letting it run off over the rest.
 */
const styles = StyleSheet.create({
  untouched: {pointerEvents: 'none'},
  message: {flex: 1, justifyContent: 'flex-end', overflow: 'hidden', marginBottom: SKMargin.m24},
  buttons: {gap: SKMargin.m12, marginBottom: SKMargin.m24},
  button: {borderRadius: 8, padding: SKMargin.m16},
});
