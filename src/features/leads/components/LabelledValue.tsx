import {View} from 'react-native';

import {CommonStyles} from '@/core/theme/CommonStyles';
import {SKFontSize} from '@/core/theme/sizes';
import {SKColors} from '@/core/theme/SKColors';
import {SKTextLabel} from '@/core/ui/SKTextLabel';

/** A line of figures: what it is at the start, how much at the end. */
export function LabelledValue({label, value}: {label: string; value: string | number}) {
  return (
    <View style={[CommonStyles.flexRow, CommonStyles.justifySpaceBetween]}>
      <SKTextLabel text={label} fontSize={SKFontSize.size14} color={SKColors.grey400} />
      <SKTextLabel text={value} fontType="medium" fontSize={SKFontSize.size14} />
    </View>
  );
}
