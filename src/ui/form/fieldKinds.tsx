/*
 * Ties each kind of form field to the component that draws its input and to the rules for
 * answering it. The checks in formFaults look a field up here: a kind without an Input, such as a
 * label, never counts as waiting for an answer, and canBeAnswered can rule out a field that has
 * one. The set for questions starts from the common one and replaces or adds whole entries.
 */
import {Common} from '@/core/common/Common';
import {LanguageText} from '@/core/language/LanguageText';
import {type FormFieldRecord} from '@/core/records/formRecords';
import {CommonStyles} from '@/core/theme/CommonStyles';
import {SKFontSize} from '@/core/theme/sizes';
import {SKColors} from '@/core/theme/SKColors';
import {SKTextDetector} from '@/core/ui/SKTextDetector';
import {DatePickerInput} from './DatePickerInput';
import {DropdownInput} from './DropdownInput';
import {EmojiRating} from './EmojiRating';
import {type FieldInputProps, type FieldKind, type FieldKinds} from './fieldKind';
import {GeneralInput} from './GeneralInput';
import {pickOption} from './pickOption';
import {QuestionText, type QuestionTextProps} from './QuestionText';
import {RadioInput} from './RadioInput';
import {StarRating} from './StarRating';

/**
 * A choice with no options gives false, so a required one doesn't hold up the form with a question
 * nobody could answer.
 */
const hasOptions = ({options}: FormFieldRecord) => Boolean(options?.length);

const typed: FieldKind<FieldInputProps> = {
  Input: ({item, onAnswer}) => <GeneralInput item={item} onChangeText={onAnswer} />,
};

/** The kinds that every form can have. */
export const commonKinds = {
  section: {},
  label: {},
  paragraph: {},
  hyperlink: {
    Input: ({item}) => (
      <SKTextDetector text={item.link} dataDetectorType="all" fontSize={SKFontSize.size14} color={SKColors.grey500} />
    ),
    // Drawing a link takes an Input, which alone would make the field count as fillable.
    canBeAnswered: () => false,
  },
  textinput: typed,
  numberinput: typed,
  textarea: typed,
  radiobuttons: {
    Input: ({item, onAnswer}) => <RadioInput item={item} onPress={onAnswer} />,
    canBeAnswered: hasOptions,
    isOneTap: true,
  },
  checkboxes: {
    // What is passed on is the result of toggling the pressed option in the item's present value,
    // not the option alone.
    Input: ({item, onAnswer}) => (
      <RadioInput item={item} onPress={option => onAnswer(Common.toggleValue(item, option))} />
    ),
    canBeAnswered: hasOptions,
  },
  dropdown: {
    Input: ({item, onAnswer}) => (
      <DropdownInput item={item} onFocus={() => pickOption(item, ({value}) => onAnswer(value))} />
    ),
    canBeAnswered: hasOptions,
  },
  datepicker: {Input: ({item, onAnswer}) => <DatePickerInput item={item} onConfirm={onAnswer} />},
} satisfies FieldKinds<FieldInputProps>;

/** Those of surveys, of ratings and of the kiosk's questions. */
export const questionKinds: FieldKinds<QuestionTextProps> = {
  ...commonKinds,
  textinput: {Input: QuestionText},
  numberinput: {Input: QuestionText},
  textarea: {Input: QuestionText},
  dropdown: {
    // The entry replaces the common one as a whole, so canBeAnswered has to be given again.
    Input: ({item, onAnswer}) => (
      <DropdownInput
        item={item}
        placeholder={LanguageText.dynamic.kSelectOneAnswer}
        onFocus={() => pickOption(item, ({value}) => onAnswer(value))}
        style={CommonStyles.marginTopStandard}
      />
    ),
    canBeAnswered: hasOptions,
  },
  emojirating: {
    // A stored number 4 is passed as '4', and a missing value as an empty text.
    Input: ({item, onAnswer}) => <EmojiRating selected={String(item.value ?? '')} onSelect={onAnswer} />,
    isOneTap: true,
  },
  rating: {
    Input: ({item, onAnswer}) => (
      <StarRating selected={String(item.value ?? '')} onSelect={onAnswer} style={CommonStyles.paddingHorizontal16} />
    ),
    isOneTap: true,
  },
};
