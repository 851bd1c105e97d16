/*
 * Keeps what the user is writing in a draft per conversation and turns it into messages through
 * `onText` and `onMedia`. Text goes from the field into the draft and is taken out once it has
 * been sent. A chosen file is put into the draft as `media`; the effect on that value opens the
 * preview, and the preview sends or drops it. The answered message is held by its key, set from
 * outside through the ref, and looked up at each render.
 */
import {type Ref, useEffect, useEffectEvent, useImperativeHandle, useRef} from 'react';
import {StyleSheet} from 'react-native';

import {Common} from '@/core/common/Common';
import {LanguageText} from '@/core/language/LanguageText';
import {CommonStyles} from '@/core/theme/CommonStyles';
import {SKFontSize, SKMargin} from '@/core/theme/sizes';
import {SKColors} from '@/core/theme/SKColors';
import {SKIconType} from '@/core/theme/SKIconType';
import {CustomButton} from '@/core/ui/CustomButton';
import {ScreenOverlayManager} from '@/core/ui/ScreenOverlayManager';
import {SKIcon} from '@/core/ui/SKIcon';
import {useOneAtATime} from '@/core/ui/useOneAtATime';
import {hideKeyboard, keepOnPress} from '@/platform/keyboard';
import {useDraft} from '@/state/appDrafts/useDraft';
import {SKTextInput, type SKTextInputRef} from '@/ui/input/SKTextInput';
import {useLateMedia} from '@/ui/media/lateMedia';
import {showMediaPicker} from '@/ui/media/showMediaPicker';
import {showMediaPreview} from '@/ui/media/showMediaPreview';
import {type TalkMessage} from '../messageStore';
import {AppChatReply} from './AppChatReply';

/**
 * Lets the conversation start an answer, since the draft that holds it lives in here.
 */
export type ChatComposerRef = {answer: (messageKey: string) => void};

type ChatComposerProps = {
  /** Tells the conversation from all others. */
  name: string;
  /**
   * May give undefined, for instance for a message that is gone. Then the bar disappears and the
   * text is sent without an `answeredId`.
   */
  findMessage: (messageKey: string) => TalkMessage | undefined;
  /** Gives false when the text has to stay in the field. */
  onText: (text: string, answeredId?: number) => Promise<boolean>;
  /** Gives false when the file could not be written down as a message. */
  onMedia: (path: string, mime: string, caption?: string) => Promise<boolean>;
  placeholder?: string;
  ref?: Ref<ChatComposerRef>;
};

type ChatDraft = {
  text: string;
  /**
   * A key instead of the message itself, so the quote shows the message as it is now.
   */
  answeredKey?: string;
  /** What is shown before it is sent, with its caption. */
  media?: {path: string; mime: string};
  caption?: string;
};

/** A text that could not be written down as a message is nowhere else. */
const unsentText = {fetchSince: () => Promise.resolve([]), isSame: () => false};

/** Writes messages and attaches files. */
export function ChatComposer({name, findMessage, onText, onMedia, placeholder, ref}: ChatComposerProps) {
  const input = useRef<SKTextInputRef>(null);
  const start = (): ChatDraft => ({text: ''});
  // `change` takes a function from the held draft to the fields that differ; fields left out keep
  // their value, and an explicit undefined clears one.
  const {content, change, send: sendDraft} = useDraft({kind: 'chat', id: name, start, thing: unsentText});
  const {text, answeredKey, media} = content;
  const answered = answeredKey ? findMessage(answeredKey) : undefined;
  // Holds back a second press on the send button while the first sending is still running.
  const {runAlone} = useOneAtATime();
  // Has no dependency list, so the handle is renewed after each render and `answer` works with the
  // current `change`.
  useImperativeHandle(ref, () => ({
    answer: messageKey => {
      change(() => ({answeredKey: messageKey}));
      input.current?.ext_focus();
    },
  }));
  const {kNewMessage, kAddFile, kSubmitText} = LanguageText.dynamic;

  const send = async () => {
    // On failure the draft stays as it is, text and answered message included.
    if (!(await sendDraft(text.trim(), written => onText(written, answered?.chatid)))) return;
    // Typing can go on during the sending, so only the sent part is removed: with 'Hi' sent and
    // 'Hi there' held, ' there' remains. The untrimmed `text` is used because the held text begins
    // with exactly that.
    change(held => ({text: Common.withoutBeginning(held.text, text), answeredKey: undefined}));
  };
  // The one before can still be on its way, with its caption.
  const take = (path: string, mime: string) => change(() => ({media: {path, mime}, caption: undefined}));
  // A file that arrives late takes the same way through the draft, and so gets its preview too.
  useLateMedia('chat', ({path, mime}) => take(path, mime));
  // An effect event reads the latest caption without making it a dependency; otherwise each typed
  // letter would close and reopen the preview.
  const preview = useEffectEvent((shown: NonNullable<typeof media>) => {
    // Belongs to this one preview and is shared by its callbacks. It tells a preview that leaves
    // after sending from one that was dismissed.
    let isSent = false;
    const nothing = {media: undefined, caption: undefined};
    const send = async (caption: string) => {
      isSent = true;
      // The preview has emptied its field.
      change(() => ({caption}));
      // The draft keeps the file during this wait. If photo B was taken while A was on its way,
      // `held` is B and stays untouched. If A failed, the copy is a new object, which makes the
      // effect below run again and show it with the caption kept above.
      const isKept = await onMedia(shown.path, shown.mime, caption);
      // What is no message yet is shown again, unless something else was chosen meanwhile.
      change(({media: held}) => (held !== shown ? {} : isKept ? nothing : {media: {...shown}}));
    };
    const id = showMediaPreview({
      media: shown,
      caption: content.caption,
      onChangeCaption: caption => change(() => ({caption})),
      onSend: caption => void send(caption),
      // A dismissed preview clears the file and its caption. After a sending, `send` decides about
      // them.
      onRemoved: () => isSent || change(() => nothing),
    });
    // After the sending it leaves by itself.
    return () => {
      if (!isSent) ScreenOverlayManager.hide(id);
    };
  });
  // Compares by identity: changing the caption leaves `media` the same object and the preview
  // open, while a new object closes an unsent one and opens the next. The clean-up also runs when
  // the composer goes.
  useEffect(() => media && preview(media), [media]);
  const attach = () => {
    hideKeyboard();
    showMediaPicker({
      part: 'chat',
      // With a height of -1 the file goes to `onMedia` at once, without preview or caption;
      // otherwise `take` puts it into the draft.
      onSelect: (path, mime, height) => void (height === -1 ? onMedia : take)(path, mime),
    });
  };

  return (
    <>
      {answered && <AppChatReply {...answered} showActions={() => change(() => ({answeredKey: undefined}))} />}
      <SKTextInput
        ref={input}
        value={text}
        onChangeText={written => change(() => ({text: written}))}
        multiline
        border={false}
        placeholder={placeholder ?? kNewMessage}
        autoCapitalize="sentences"
        containerStyle={styles.row}
        textStyle={styles.text}
        leftAccessory={
          <CustomButton accessibilityLabel={kAddFile} onPress={attach} style={styles.button}>
            <SKIcon icon={SKIconType.plusCircle} size={SKFontSize.size24} color={SKColors.grey300} />
          </CustomButton>
        }
        rightAccessory={
          <CustomButton
            {...keepOnPress}
            accessibilityLabel={kSubmitText}
            onPress={() => void runAlone(send)}
            style={styles.button}
          >
            <SKIcon
              icon={SKIconType.send}
              size={SKFontSize.size32}
              color={SKColors.theme}
              style={CommonStyles.rtlRotate}
            />
          </CustomButton>
        }
      />
    </>
  );
}

/**
 * The field grows with its text up to 200 and then scrolls. `flex-end` keeps both buttons at the
 * bottom line while it grows.
 */
const styles = StyleSheet.create({
  row: {padding: 0, paddingVertical: SKMargin.m8, alignItems: 'flex-end'},
  text: {
    fontSize: SKFontSize.size14,
    paddingTop: SKMargin.m8,
    paddingBottom: SKMargin.m8,
    height: 'auto',
    maxHeight: 200,
  },
  button: {paddingHorizontal: SKMargin.m16, minHeight: 40, justifyContent: 'center'},
});
