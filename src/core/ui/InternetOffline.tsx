import {View} from 'react-native';
import {useSafeAreaInsets} from 'react-native-safe-area-context';

import {useConnected} from '@/core/http/useConnected';
import {LanguageText} from '@/core/language/LanguageText';
import {CommonStyles} from '@/core/theme/CommonStyles';
import {SKFontSize} from '@/core/theme/sizes';
import {BackgroundColor, SKColors} from '@/core/theme/SKColors';
import {SKTextLabel} from './SKTextLabel';

/** One line of text. */
export const OFFLINE_BAR_HEIGHT = 17;

/** The bar that says that there is no connection, above everything else. */
export function InternetOffline() {
  const isConnected = useConnected();
  const {bottom} = useSafeAreaInsets();
  if (isConnected) return null;
  return (
    <View
      accessibilityLiveRegion="polite"
      // A sheet's buttons at the lower edge stay within reach under it.
      style={[
        CommonStyles.absoluteBottom,
        {height: OFFLINE_BAR_HEIGHT, marginBottom: bottom, pointerEvents: 'none'},
        BackgroundColor(SKColors.red200),
      ]}
    >
      <SKTextLabel
        text={LanguageText.dynamic.kNoInternet}
        textAlign="center"
        fontSize={SKFontSize.size12}
        color={SKColors.white}
      />
    </View>
  );
}
