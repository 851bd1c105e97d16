import {useEffect, useEffectEvent, useState} from 'react';
import {type StyleProp, View, type ViewStyle} from 'react-native';

import {Common} from '@/core/common/Common';
import {type FormFieldValue} from '@/core/records/formRecords';
import {CommonStyles} from '@/core/theme/CommonStyles';
import {SKColors} from '@/core/theme/SKColors';
import {SKTextLabel} from '@/core/ui/SKTextLabel';
import {kindOf} from './fieldKind';
import {questionKinds} from './fieldKinds';
import {isFixed} from './formFaults';
import {type QuestionTextProps} from './QuestionText';

type QuestionsProps = QuestionTextProps & {
  /** Runs a moment after an answer that needs no more than one tap. */
  onUserInputCompletion?: () => void;
  style?: StyleProp<ViewStyle>;
};

const COMPLETION_PAUSE = 300;

/**
 * One question of a survey or a rating, to stand in something that scrolls. Each question needs one of its own: give it
 * the question's id as `key`.
 */
export function Questions({onUserInputCompletion, style, ...question}: QuestionsProps) {
  const {key, label, required, value} = question.item;
  const {Input, isOneTap} = kindOf(questionKinds, question.item);
  const [isreadonly] = useState(() => isFixed(question.item));
  const [taps, setTaps] = useState(0);
  const complete = useEffectEvent(() => onUserInputCompletion?.());
  useEffect(() => {
    if (!taps) return undefined;
    const timer = setTimeout(() => complete(), COMPLETION_PAUSE);
    return () => clearTimeout(timer);
  }, [taps]);

  const hasChoices = isOneTap || key === 'checkboxes';
  const answer = (newValue: FormFieldValue) => {
    // Ticked boxes that came as one text stay one.
    question.onAnswer(key === 'checkboxes' && typeof value === 'string' ? String(newValue) : newValue);
    if (isOneTap) setTaps(taps + 1);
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
      {Input && <Input {...question} item={{...question.item, isreadonly}} onAnswer={answer} />}
    </View>
  );
}
