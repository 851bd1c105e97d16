import {useEffect, useEffectEvent, useReducer, useState} from 'react';
import {type StyleProp, StyleSheet, View, type ViewStyle} from 'react-native';

import {Common} from '@/core/common/Common';
import {LanguageText} from '@/core/language/LanguageText';
import {type FormFieldRecord, type FormFieldValue} from '@/core/records/formRecords';
import {CommonStyles} from '@/core/theme/CommonStyles';
import {SKFontSize} from '@/core/theme/sizes';
import {SKColors} from '@/core/theme/SKColors';
import {SKTextDetector} from '@/core/ui/SKTextDetector';
import {SKTextLabel} from '@/core/ui/SKTextLabel';
import {SKTextInput, type SKTextInputTyping} from '@/ui/input/SKTextInput';
import {DatePickerInput} from './DatePickerInput';
import {EmojiRating} from './EmojiRating';
import {pickOption} from './pickOption';
import {RadioInput} from './RadioInput';
import {StarRating} from './StarRating';

type QuestionsProps = {
  /** The question's own record, into which the answer is written. Records of the store have to be copied first. */
  item: FormFieldRecord;
  /** Opens the keyboard at once. */
  autoFocus?: boolean;
  /** Runs after every answer, also while a text is being typed. */
  onChange?: (item: FormFieldRecord) => void;
  /** Runs a moment after an answer that needs no more than one tap. */
  onUserInputCompletion?: () => void;
  /** Runs after a choice that can reveal other questions: with the option's value, or with its place in a list. */
  onUpdateDependentFields?: (item: FormFieldRecord, value?: string, index?: number) => void;
  onKeyboardDismiss?: () => void;
  /** How the keyboard helps with texts. */
  typing?: SKTextInputTyping;
  style?: StyleProp<ViewStyle>;
};

const COMPLETION_PAUSE = 300;

/**
 * One question of a survey or a rating, to stand in something that scrolls. Each question needs one of its own: give it
 * the question's id as `key`.
 */
export function Questions({item, autoFocus, onChange, typing, style, ...events}: QuestionsProps) {
  const {key, label, link, required, options, value} = item;
  const [, redraw] = useReducer((count: number) => count + 1, 0);
  const [rated, setRated] = useState(0);
  const complete = useEffectEvent(() => events.onUserInputCompletion?.());
  useEffect(() => {
    if (!rated) return undefined;
    const timer = setTimeout(() => complete(), COMPLETION_PAUSE);
    return () => clearTimeout(timer);
  }, [rated]);
  useEffect(() => {
    // So the stored answers tell a question that was passed over from one that never came up.
    item.value ??= item.key === 'checkboxes' ? [] : '';
  }, [item]);

  const answer = (newValue: FormFieldValue) => {
    item.value = newValue;
    redraw();
    onChange?.(item);
  };
  const rate = (newValue: string) => {
    answer(newValue);
    setRated(count => count + 1);
  };
  const choose = (option: string) => {
    if (key === 'checkboxes') answer(Common.toggleValue(item, option));
    else rate(option);
    events.onUpdateDependentFields?.(item, option);
  };
  const openOptions = () =>
    pickOption(item, (option, index) => {
      answer(option.value);
      events.onUpdateDependentFields?.(item, undefined, index);
    });

  const text = String(value ?? '');
  const isText = key === 'textinput' || key === 'numberinput' || key === 'textarea';
  const chosen = options?.find(option => option.value === value)?.text;
  return (
    <View style={[CommonStyles.flexOne, style]}>
      <SKTextLabel
        text={label}
        shouldParse
        fontType="medium"
        color={key === 'label' ? SKColors.grey500 : undefined}
        style={CommonStyles.marginBottom12}
      >
        {required ? <SKTextLabel text=" *" fontFamily="inherit" color={SKColors.red300} /> : null}
      </SKTextLabel>
      {key === 'emojirating' && <EmojiRating selected={text} onSelect={rate} />}
      {key === 'rating' && <StarRating selected={text} onSelect={rate} style={CommonStyles.paddingHorizontal16} />}
      {(key === 'radiobuttons' || key === 'checkboxes') && <RadioInput item={item} onPress={choose} />}
      {key === 'dropdown' && (
        <SKTextInput
          type="dropdown"
          value={Common.parseCurrentLanguageContent(chosen) || LanguageText.dynamic.kSelectOneAnswer}
          accessibilityLabel={Common.parseCurrentLanguageContent(label)}
          onFocus={openOptions}
          style={CommonStyles.marginTopStandard}
        />
      )}
      {isText && (
        <SKTextInput
          {...typing}
          defaultValue={text}
          accessibilityLabel={Common.parseCurrentLanguageContent(label)}
          autoFocus={autoFocus}
          multiline={key === 'textarea'}
          autoCapitalize="sentences"
          keyboardType={key === 'numberinput' ? 'numeric' : 'default'}
          returnKeyType="done"
          onChangeText={answer}
          onBlur={events.onKeyboardDismiss}
          textStyle={[CommonStyles.maxHeightForInput, key === 'textarea' && styles.area]}
        />
      )}
      {key === 'datepicker' && <DatePickerInput item={item} onConfirm={answer} />}
      {key === 'hyperlink' && (
        <SKTextDetector text={link} dataDetectorType="all" fontSize={SKFontSize.size14} color={SKColors.grey500} />
      )}
    </View>
  );
}

// Room for more than a line invites one to write more than a word.
const styles = StyleSheet.create({area: {minHeight: 96}});
