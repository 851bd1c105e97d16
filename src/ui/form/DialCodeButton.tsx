import {StyleSheet} from 'react-native';

import {LanguageText} from '@/core/language/LanguageText';
import {SKFontSize, SKMargin} from '@/core/theme/sizes';
import {TextColor} from '@/core/theme/SKColors';
import {SKIconType} from '@/core/theme/SKIconType';
import {SKButton} from '@/core/ui/SKButton';
import {countryList} from '@/ui/countries/countryList';
import {showPicker} from '@/ui/pickers/showPicker';

type DialCodeButtonProps = {
  code: string;
  /** The code is given. */
  isRestricted: boolean;
  disabled: boolean;
  onPick: (code: string) => void;
};

/** Stands before a phone number and lets the user choose the country. */
export function DialCodeButton({code, isRestricted, disabled, onPick}: DialCodeButtonProps) {
  const pick = () =>
    showPicker({
      title: LanguageText.dynamic.kCountryText,
      data: countryList.map(({emoji, name, dial_code}, id) => ({id, title: `${emoji} ${name} (${dial_code})`})),
      onSelect: id => onPick(countryList[id].dial_code),
    });
  return (
    <SKButton
      type="text"
      text={code}
      icon={isRestricted ? undefined : SKIconType.chevronDown}
      iconPosition="suffix"
      iconSize={SKFontSize.size10}
      iconStyle={TextColor()}
      // In an Arabic line the plus sign would stand behind the digits.
      txtStyle={[TextColor(), styles.code]}
      accessibilityLabel={`${LanguageText.dynamic.kCountryText} ${code}`}
      onPress={isRestricted || disabled ? undefined : pick}
      style={styles.button}
    />
  );
}

const styles = StyleSheet.create({
  // The whole height of the field can be touched.
  button: {marginVertical: -SKMargin.m12, marginEnd: SKMargin.m12},
  code: {writingDirection: 'ltr'},
});
