import {StyleSheet, View} from 'react-native';

import {LanguageText} from '@/core/language/LanguageText';
import {CommonStyles} from '@/core/theme/CommonStyles';
import {SKFontSize, SKMargin} from '@/core/theme/sizes';
import {SKColors} from '@/core/theme/SKColors';
import {SKIconType} from '@/core/theme/SKIconType';
import {SKIcon} from '@/core/ui/SKIcon';
import {SKTextLabel} from '@/core/ui/SKTextLabel';

/** Says at the foot of a card that there is more to see. The card itself is what is touched. */
export function DetailsHint() {
  return (
    <View style={[CommonStyles.row, styles.hint]}>
      <SKTextLabel
        text={LanguageText.dynamic.kDetailsText}
        fontType="medium"
        fontSize={SKFontSize.size14}
        color={SKColors.theme}
      />
      <SKIcon icon={SKIconType.chevronRight} size={SKFontSize.size10} color={SKColors.theme} />
    </View>
  );
}

const styles = StyleSheet.create({hint: {gap: SKMargin.m4, marginStart: 'auto'}});
