/*
 * Draws a secondary button whose text is the word for adding, followed by the field's label in the
 * current language.
 */
import {Common} from '@/core/common/Common';
import {LanguageText} from '@/core/language/LanguageText';
import {CommonStyles} from '@/core/theme/CommonStyles';
import {SKColors, TextColor} from '@/core/theme/SKColors';
import {SKButton} from '@/core/ui/SKButton';

/** Adds something to a form's field that holds several. */
export function AddButton({label, onPress}: {label?: string; onPress: () => void}) {
  // A missing label becomes an empty string, so that the parser gets a string in either case.
  return (
    <SKButton
      type="secondary"
      text={`${LanguageText.dynamic.kAdd} ${Common.parseCurrentLanguageContent(label ?? '')}`}
      txtStyle={TextColor(SKColors.theme)}
      onPress={onPress}
      style={CommonStyles.marginTopStandard}
    />
  );
}
