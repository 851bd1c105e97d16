import {StyleSheet, View} from 'react-native';

import {CommonStyles} from '@/core/theme/CommonStyles';
import {SKFontSize, SKMargin} from '@/core/theme/sizes';
import {SKColors} from '@/core/theme/SKColors';
import {iconStringForText, SKIconType} from '@/core/theme/SKIconType';
import {SKButton} from '@/core/ui/SKButton';
import {SKTextLabel} from '@/core/ui/SKTextLabel';

type ScannerNoticeProps = {text: string; button: string; onPress: () => void};

/** Stands in the camera's place and says what keeps it away. */
export function ScannerNotice({text, button, onPress}: ScannerNoticeProps) {
  return (
    <View style={[StyleSheet.absoluteFill, CommonStyles.flexCenter, CommonStyles.paddingStandard, styles.notice]}>
      <SKTextLabel
        text={iconStringForText(SKIconType.cameraFill)}
        fontFamily="icon"
        fontSize={SKFontSize.size32}
        color={SKColors.whiteNoChange}
      />
      <SKTextLabel text={text} fontSize={SKFontSize.size14} textAlign="center" color={SKColors.whiteNoChange} />
      <SKButton text={button} onPress={onPress} />
    </View>
  );
}

const styles = StyleSheet.create({notice: {gap: SKMargin.m12, backgroundColor: '#222'}});
