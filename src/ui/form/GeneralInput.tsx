/*
 * Draws the text input for a form's typed fields and decides from the field's key and name how it
 * behaves. Phone fields get a dial code button in front, and code and number are kept apart in
 * `phone` and joined again for each report. Other fields show the part of the stored value in the
 * current language, with an icon where one is known for the field's id.
 */
import {useState} from 'react';

import {Common} from '@/core/common/Common';
import {type FormFieldRecord} from '@/core/records/formRecords';
import {CommonStyles} from '@/core/theme/CommonStyles';
import {images} from '@/core/theme/images';
import {AppImage} from '@/core/ui/AppImage';
import {SKTextInput} from '@/ui/input/SKTextInput';
import {DialCodeButton} from './DialCodeButton';
import {readPhoneNumber, writePhoneNumber} from './phoneNumber';
import {ProfileFormStyles} from './ProfileFormStyles';

/**
 * Holds where `maxlen` is missing, zero or not a number; a `maxlen` of "40" gives 40.
 */
const MOST_CHARACTERS = 250;
const fieldIcons: Partial<Record<string, number>> = images.exhibitoricon;

type GeneralInputProps = {
  item: FormFieldRecord;
  onChangeText: (value: string) => void;
};

/** A form's field to type into. It takes the value once: another field needs an input of its own. */
export function GeneralInput({item, onChangeText}: GeneralInputProps) {
  const {key, id = '', name, label, defaultvalue, isrestricted, isreadonly = false, maxlen} = item;
  const isPhone = name === 'phonenumber' || name === 'whatsapp';
  // Kept from the first render, so that each keystroke is merged into the same original value and
  // not into an already changed one.
  const [stored] = useState(() => String(item.value ?? ''));
  const [phone, setPhone] = useState(() => readPhoneNumber(stored, defaultvalue));
  const icon = fieldIcons[id];

  const changePhone = (change: Partial<typeof phone>) => {
    const next = {...phone, ...change};
    setPhone(next);
    // Picking a country before any number is typed reports nothing, as a code alone is no answer.
    // Emptying the number is reported, since the change then carries `number`.
    if (change.number !== undefined || next.number.trim()) onChangeText(writePhoneNumber(next));
  };

  return (
    <SKTextInput
      defaultValue={isPhone ? phone.number : Common.parseCurrentLanguageContent(stored)}
      accessibilityLabel={Common.parseCurrentLanguageContent(label)}
      onChangeText={text =>
        isPhone ? changePhone({number: text}) : onChangeText(Common.replaceCurrentLanguageContent(stored, text))
      }
      leftAccessory={
        isPhone ? (
          <DialCodeButton
            code={phone.code}
            isRestricted={Boolean(isrestricted)}
            disabled={isreadonly}
            onPick={code => changePhone({code})}
          />
        ) : (
          icon !== undefined && (
            <AppImage source={icon} isAsset style={[ProfileFormStyles.fieldIcon, CommonStyles.adjacentGapMedium]} />
          )
        )
      }
      keyboardType={isPhone || key === 'numberinput' ? 'numeric' : 'default'}
      returnKeyType="done"
      multiline={key === 'textarea'}
      containerStyle={key === 'textarea' && ProfileFormStyles.textArea}
      maxLength={Number(maxlen) || MOST_CHARACTERS}
      disabled={isreadonly}
    />
  );
}
