import {useEffect, useEffectEvent, useState} from 'react';
import {type StyleProp, View, type ViewStyle} from 'react-native';

import {Common} from '@/core/common/Common';
import {LanguageText} from '@/core/language/LanguageText';
import {type FormFieldValue} from '@/core/records/formRecords';
import {CommonStyles} from '@/core/theme/CommonStyles';
import {SKColors} from '@/core/theme/SKColors';
import {SKTextLabel} from '@/core/ui/SKTextLabel';
import {DropdownInput} from './DropdownInput';
import {EmojiRating} from './EmojiRating';
import {fieldInput} from './fieldInput';
import {type KindOf} from './formFaults';
import {pickOption} from './pickOption';
import {QuestionText, type QuestionTextProps} from './QuestionText';
import {StarRating} from './StarRating';

type QuestionsProps = QuestionTextProps & {
  /** Runs a moment after an answer that needs no more than one tap. */
  onUserInputCompletion?: () => void;
  style?: StyleProp<ViewStyle>;
};

const QuestionInput = fieldInput<QuestionTextProps, KindOf<'question'>>({
  emojirating: ({item, onAnswer}) => <EmojiRating selected={String(item.value ?? '')} onSelect={onAnswer} />,
  rating: ({item, onAnswer}) => (
    <StarRating selected={String(item.value ?? '')} onSelect={onAnswer} style={CommonStyles.paddingHorizontal16} />
  ),
  dropdown: ({item, onAnswer}) => (
    <DropdownInput
      item={item}
      placeholder={LanguageText.dynamic.kSelectOneAnswer}
      onFocus={() => pickOption(item, ({value}) => onAnswer(value))}
      style={CommonStyles.marginTopStandard}
    />
  ),
  textinput: QuestionText,
  numberinput: QuestionText,
  textarea: QuestionText,
});

const ANSWERED_BY_A_TAP: unknown[] = ['radiobuttons', 'emojirating', 'rating'];
const COMPLETION_PAUSE = 300;

/**
 * One question of a survey or a rating, to stand in something that scrolls. Each question needs one of its own: give it
 * the question's id as `key`.
 */
export function Questions({onUserInputCompletion, style, ...question}: QuestionsProps) {
  const {key, label, required, value} = question.item;
  const [taps, setTaps] = useState(0);
  const complete = useEffectEvent(() => onUserInputCompletion?.());
  useEffect(() => {
    if (!taps) return undefined;
    const timer = setTimeout(() => complete(), COMPLETION_PAUSE);
    return () => clearTimeout(timer);
  }, [taps]);

  const hasChoices = key === 'checkboxes' || ANSWERED_BY_A_TAP.includes(key);
  const answer = (newValue: FormFieldValue) => {
    // Ticked boxes that came as one text stay one.
    question.onAnswer(key === 'checkboxes' && typeof value === 'string' ? String(newValue) : newValue);
    if (ANSWERED_BY_A_TAP.includes(key)) setTaps(taps + 1);
  };
  return (
    <View
      // Choices alone don't say what they answer.
      {...(hasChoices && {role: 'group', 'aria-label': Common.parseCurrentLanguageContent(label)})}
      style={[CommonStyles.flexOne, style]}
    >
      <SKTextLabel
        text={label}
        shouldParse
        fontType="medium"
        color={key === 'label' ? SKColors.grey500 : undefined}
        style={CommonStyles.marginBottom12}
      >
        {required ? <SKTextLabel text=" *" fontFamily="inherit" color={SKColors.red300} /> : null}
      </SKTextLabel>
      <QuestionInput {...question} onAnswer={answer} />
    </View>
  );
}
