/*
 * Lists a field's options as AppCheckbox rows, drawn as radio buttons for the key "radiobuttons".
 * It keeps no choice of its own: a tap hands over the option's value, and the marks follow from
 * `item`.
 */
import {Common} from '@/core/common/Common';
import {type FormFieldRecord} from '@/core/records/formRecords';
import {CommonStyles} from '@/core/theme/CommonStyles';
import {AppCheckbox} from '@/ui/text/AppCheckbox';

type RadioInputProps = {
  item: FormFieldRecord;
  /** Gets the option's value. */
  onPress: (value: string) => void;
};

/** The options of a form's field, of which one or several can be chosen. */
export function RadioInput({item, onPress}: RadioInputProps) {
  const chosen = Common.chosenValues(item);
  // A read-only field keeps its marks but gets no press handler. The value is the React key, so it
  // must differ between options.
  return item.options?.map(({text: parts, value}) => {
    const text = Common.parseCurrentLanguageContent(parts) ?? '';
    return (
      <AppCheckbox
        key={value}
        question={Common.parseCurrentLanguageContent(item.label) ?? undefined}
        text={text}
        type={text.includes('morvella/') ? 'image' : 'text'}
        isRadioButton={item.key === 'radiobuttons'}
        selected={chosen.includes(value)}
        onPress={item.isreadonly ? undefined : () => onPress(value)}
        style={[CommonStyles.marginBottom12, CommonStyles.alignStart]}
      />
    );
  });
}
