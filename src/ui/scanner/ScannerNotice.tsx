/*
 * Covers its parent with a dark ground, an icon, a text and one button, and leaves it to the
 * parent what is said and what a press does.
 */
import {StyleSheet, View} from 'react-native';

import {CommonStyles} from '@/core/theme/CommonStyles';
import {SKFontSize, SKMargin} from '@/core/theme/sizes';
import {SKColors} from '@/core/theme/SKColors';
import {SKIconType} from '@/core/theme/SKIconType';
import {SKButton} from '@/core/ui/SKButton';
import {SKIcon} from '@/core/ui/SKIcon';
import {SKTextLabel} from '@/core/ui/SKTextLabel';

type ScannerNoticeProps = {text: string; button: string; onPress: () => void};

/** Stands in the camera's place and says what keeps it away. */
export function ScannerNotice({text, button, onPress}: ScannerNoticeProps) {
  return (
    <View style={[StyleSheet.absoluteFill, CommonStyles.flexCenter, CommonStyles.paddingStandard, styles.notice]}>
      <SKIcon icon={SKIconType.cameraFill} size={SKFontSize.size32} color={SKColors.whiteNoChange} />
      <SKTextLabel text={text} fontSize={SKFontSize.size14} textAlign="center" color={SKColors.whiteNoChange} />
      <SKButton text={button} onPress={onPress} />
    </View>
  );
}

/**
 * The ground is a fixed dark grey and not a colour of the theme, so the icon and the text on it
 * need a light colour that does not follow the theme either.
 */
const styles = StyleSheet.create({notice: {gap: SKMargin.m12, backgroundColor: '#222'}});
