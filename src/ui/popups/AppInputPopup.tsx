import {StyleSheet} from 'react-native';

import {Common} from '@/core/common/Common';
import {LanguageText} from '@/core/language/LanguageText';
import {CommonStyles} from '@/core/theme/CommonStyles';
import {SKFontSize} from '@/core/theme/sizes';
import {SKColors} from '@/core/theme/SKColors';
import {ScreenOverlayManager} from '@/core/ui/ScreenOverlayManager';
import {SKButton} from '@/core/ui/SKButton';
import {SKTextLabel} from '@/core/ui/SKTextLabel';
import {SKToastMsg} from '@/core/ui/SKToastMsg';
import {useDraft} from '@/state/appDrafts/useDraft';
import {SKTextInput, type SKTextInputTyping} from '@/ui/input/SKTextInput';
import {Sheet} from './Sheet';

export type InputPopupOptions = {
  /** What the text belongs to, by its kind and id: it is kept for that alone. */
  id: string;
  title?: string;
  /** Whom the text is for; named in the title when there is none. */
  details?: {name: string};
  description?: string;
  placeholder?: string;
  /** In the field at first. */
  value?: string;
  multiline?: boolean;
  maxLength?: number;
  /** How the keyboard helps. */
  typing?: SKTextInputTyping;
  btnText: string;
  /** Shown when the button is pressed without a text. */
  errorMessage?: string;
  /** Gets the text as it was typed. It is offered again when this gives false. */
  onPress: (text: string) => unknown;
};

/** A sheet that asks for one text. */
export function AppInputPopup({
  id,
  title,
  details,
  description,
  placeholder,
  value = '',
  multiline = false,
  maxLength,
  typing,
  btnText,
  errorMessage,
  onPress,
  modalId,
}: InputPopupOptions & {modalId?: string}) {
  const draft = useDraft({kind: 'popup', id, start: () => ({text: value})});
  const {text} = draft.content;

  const submit = () => {
    if (!Common.isHavingContent(text)) {
      SKToastMsg.showToast({title: errorMessage ?? LanguageText.dynamic.kEnterMessage});
      return;
    }
    void draft.send(text, async () => (await onPress(text)) !== false, true);
    ScreenOverlayManager.close(modalId);
  };

  return (
    <Sheet
      style={[CommonStyles.paddingStandard, CommonStyles.justifySpaceBetween, multiline ? styles.tall : styles.low]}
    >
      {title ? (
        <SKTextLabel text={title} shouldParse numberOfLines={2} accessibilityRole="header" />
      ) : (
        <SKTextLabel text={`${LanguageText.dynamic.kSendVcardTo} `} numberOfLines={2} accessibilityRole="header">
          <SKTextLabel text={details?.name} shouldParse fontFamily="inherit" color={SKColors.theme} />
        </SKTextLabel>
      )}
      {description !== undefined && (
        <SKTextLabel
          text={description}
          shouldParse
          fontSize={SKFontSize.size12}
          color={SKColors.grey500}
          numberOfLines={2}
        />
      )}
      <SKTextInput
        {...typing}
        placeholder={placeholder}
        multiline={multiline}
        maxLength={maxLength}
        defaultValue={text}
        onChangeText={written => draft.change(() => ({text: written}))}
        returnKeyType={multiline ? undefined : 'done'}
        onSubmitEditing={multiline ? undefined : submit}
        containerStyle={multiline && styles.textInput}
        style={CommonStyles.marginVertical12}
      />
      <SKButton text={btnText} onPress={submit} />
    </Sheet>
  );
}

const styles = StyleSheet.create({
  low: {minHeight: 230},
  tall: {minHeight: 300},
  textInput: {height: 120},
});
