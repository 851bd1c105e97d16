import {type ReactNode, useRef, useState} from 'react';
import {type StyleProp, StyleSheet, View, type ViewStyle} from 'react-native';

import {LanguageText} from '@/core/language/LanguageText';
import {CommonStyles} from '@/core/theme/CommonStyles';
import {SKMargin} from '@/core/theme/sizes';
import {BackgroundColor, SKColors} from '@/core/theme/SKColors';
import {SKIconType} from '@/core/theme/SKIconType';
import {SKButton} from '@/core/ui/SKButton';
import {CaptureArea, type CaptureAreaRef} from '@/ui/capture/CaptureArea';

type ShareablePictureProps = {
  /** Of the file, without its ending. */
  name: string;
  /** In pixels; without it the picture is as large as on the screen. */
  size?: {width: number; height: number};
  /** Of the part that becomes the picture. */
  style?: StyleProp<ViewStyle>;
  frameStyle?: StyleProp<ViewStyle>;
  children: ReactNode;
};

/** A card with the button that shares it. */
export function ShareablePicture({name, size, style, frameStyle, children}: ShareablePictureProps) {
  const area = useRef<CaptureAreaRef>(null);
  const [isBusy, setBusy] = useState(false);
  const share = async () => {
    setBusy(true);
    await area.current?.share({name, size, format: 'jpg'});
    setBusy(false);
  };
  return (
    <View style={[CommonStyles.borderRadiusStandard, CommonStyles.shadow, styles.frame, BackgroundColor(), frameStyle]}>
      <CaptureArea ref={area} testID={name} style={[styles.area, BackgroundColor(SKColors.whiteNoChange), style]}>
        {children}
      </CaptureArea>
      <SKButton icon={SKIconType.share} text={LanguageText.dynamic.kShare} showLoader={isBusy} onPress={share} />
    </View>
  );
}

const styles = StyleSheet.create({
  frame: {gap: SKMargin.m8},
  area: {borderRadius: 4, overflow: 'hidden', alignSelf: 'center'},
});
