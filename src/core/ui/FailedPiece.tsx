import {LanguageText} from '@/core/language/LanguageText';
import {CommonStyles} from '@/core/theme/CommonStyles';
import {SKFontSize} from '@/core/theme/sizes';
import {SKColors} from '@/core/theme/SKColors';
import {SKTextLabel} from './SKTextLabel';

/** In place of a row or card that could not be drawn. */
export function FailedPiece() {
  return (
    <SKTextLabel
      text={LanguageText.dynamic.kSomethingWentWrongMsg}
      fontSize={SKFontSize.size12}
      color={SKColors.grey300}
      style={CommonStyles.paddingStandard}
    />
  );
}
