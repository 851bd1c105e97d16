import {type ReactNode} from 'react';
import {type StyleProp, StyleSheet, View, type ViewStyle} from 'react-native';

import {NetworkAPI} from '@/core/http/NetworkAPI';
import {CommonStyles} from '@/core/theme/CommonStyles';
import {BackgroundColor, SKColors} from '@/core/theme/SKColors';
import {AppImage} from '@/core/ui/AppImage';
import {CustomButton} from '@/core/ui/CustomButton';
import {ProfileRing} from './ProfileRing';

type PictureBoxProps = {
  size: number;
  radius: number;
  /** How much of the moving ring shows around the picture; 0 for none. */
  rim: number;
  /** Server path of a picture to lay over this one. */
  frameurl?: string;
  /** Leaves touches to what lies around it. Without `onPress` it takes them and does nothing. */
  disabled?: boolean;
  onPress?: () => void;
  accessibilityLabel?: string;
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
};

/** The round box of a user's picture, with the ring behind it and the frame over it. */
export function PictureBox({size, radius, rim, frameurl, disabled, onPress, style, ...rest}: PictureBoxProps) {
  const {children, accessibilityLabel} = rest;
  const box = {width: size, height: size, borderRadius: radius};
  const inner = {width: size - 2 * rim, height: size - 2 * rim, borderRadius: radius - rim};
  const content = (
    <>
      {rim > 0 && <ProfileRing size={size} color={SKColors.blue100} style={[CommonStyles.absolute, box]} />}
      {/* Without a ground the ring would show through a picture that is missing. */}
      <View style={[CommonStyles.flexCenter, CommonStyles.hideOverflow, inner, rim > 0 && BackgroundColor()]}>
        {children}
      </View>
      {frameurl && (
        <AppImage
          source={NetworkAPI.getFilePath(frameurl)}
          showPlaceholder={false}
          noRetry
          style={[styles.frame, inner, {top: rim, start: rim}]}
        />
      )}
    </>
  );
  const boxStyle = [CommonStyles.flexCenter, box, style];
  if (disabled) return <View style={boxStyle}>{content}</View>;
  return (
    <CustomButton
      disableEffect
      accessibilityRole={onPress ? undefined : 'image'}
      accessibilityLabel={accessibilityLabel}
      focusable={Boolean(onPress)}
      onPress={onPress}
      style={boxStyle}
    >
      {content}
    </CustomButton>
  );
}

const styles = StyleSheet.create({frame: {position: 'absolute', pointerEvents: 'none'}});
