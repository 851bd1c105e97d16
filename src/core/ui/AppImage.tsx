import {type ReactNode, useEffect, useRef, useState} from 'react';
import {
  type ImageResizeMode,
  type ImageSourcePropType,
  type ImageStyle,
  type LayoutChangeEvent,
  type StyleProp,
  StyleSheet,
  View,
  type ViewStyle,
} from 'react-native';

import {LanguageText} from '@/core/language/LanguageText';
import {CommonStyles} from '@/core/theme/CommonStyles';
import {SKFontSize} from '@/core/theme/sizes';
import {SKColors} from '@/core/theme/SKColors';
import {SKIconType} from '@/core/theme/SKIconType';
import {AssetPicture} from '@/platform/AssetPicture';
import {localSource} from '@/platform/files';
import {PictureSurface} from '@/platform/PictureSurface';
import {CustomButton} from './CustomButton';
import {SKIcon} from './SKIcon';
import {Spinner} from './Spinner';

/** A picture of the app, or an address: on the server, on the device or holding the picture itself. */
export type AppImageSource = number | {uri?: string; headers?: Record<string, string>};

export type AppImageProps = {
  source?: AppImageSource | null;
  /** The source is one of the app's own pictures. */
  isAsset?: boolean;
  resizeMode?: ImageResizeMode;
  /** Shows a quiet ground until the picture is there, and a spinner when that takes long. */
  showPlaceholder?: boolean;
  /** One of the app's pictures, drawn until the picture is there and when there is none. */
  standIn?: number;
  /** Leaves a picture that failed alone. */
  noRetry?: boolean;
  /** Leaves every touch to what lies around the picture: one that failed is fetched again without a button. */
  isStatic?: boolean;
  imgStyle?: StyleProp<ImageStyle>;
  tintColor?: string;
  style?: StyleProp<ViewStyle>;
  accessibilityLabel?: string;
  /** Lie on the picture. */
  children?: ReactNode;
  onPress?: () => void;
  /** Gives the size of a picture that was fetched. */
  onLoad?: (size?: {width: number; height: number}) => void;
  /** Loading has ended, well or not. */
  onLoadEnd?: () => void;
  onError?: () => void;
  onLayout?: (event: LayoutChangeEvent) => void;
};

const RETRY_AFTER = 5000;
/** Until then a quiet ground says enough. */
const SPINNER_AFTER = 1000;

const contentFits = {
  cover: 'cover',
  contain: 'contain',
  stretch: 'fill',
  center: 'none',
  repeat: 'cover',
  none: 'none',
} as const;

/** Every picture of the app: its own ones, those of the device and those of the network. */
export function AppImage(props: AppImageProps) {
  const {source, isAsset, standIn, style, onPress, accessibilityLabel, children} = props;
  const address = typeof source === 'object' ? source?.uri : undefined;
  const asset = address ? undefined : isAsset || typeof source === 'number' ? source : standIn;
  const hasPicture = Boolean(address || asset);
  // A screen reader names the touch area, not the picture under it as well.
  const spoken = {accessibilityLabel: onPress ? undefined : accessibilityLabel};
  return (
    <View style={[CommonStyles.hideOverflow, !hasPicture && CommonStyles.flexCenter, style]}>
      {address && !isAsset ? (
        <FetchedImage {...props} {...spoken} address={address} />
      ) : hasPicture ? (
        <AssetImage {...props} {...spoken} source={asset ?? source} />
      ) : (
        <SKIcon icon={SKIconType.imagePlace} size={SKFontSize.size20} color={SKColors.grey300} />
      )}
      {hasPicture && onPress && (
        <CustomButton
          disableEffect
          accessibilityLabel={accessibilityLabel}
          onPress={onPress}
          style={StyleSheet.absoluteFill}
        />
      )}
      {children}
    </View>
  );
}

function AssetImage({
  source,
  resizeMode = 'contain',
  imgStyle = CommonStyles.flexOne,
  tintColor,
  accessibilityLabel,
  onLayout,
  onLoad,
  onLoadEnd,
  onError,
}: AppImageProps) {
  return (
    <AssetPicture
      source={source as ImageSourcePropType}
      resizeMode={resizeMode}
      tintColor={tintColor}
      style={[styles.asset, imgStyle]}
      accessibilityLabel={accessibilityLabel}
      onLayout={onLayout}
      onLoad={() => onLoad?.()}
      onLoadEnd={onLoadEnd}
      onError={() => onError?.()}
    />
  );
}

/** A picture that fails is fetched again every few seconds, so that a list seen offline fills in by itself. */
function FetchedImage({
  address,
  source,
  resizeMode = 'contain',
  showPlaceholder = true,
  standIn,
  noRetry = false,
  isStatic = false,
  imgStyle = CommonStyles.flexOne,
  tintColor,
  accessibilityLabel,
  onLayout,
  onLoad,
  onLoadEnd,
  onError,
}: AppImageProps & {address: string}) {
  const [attempt, setAttempt] = useState(0);
  // A row of a recycling list gets another picture without being made anew, so both marks name theirs.
  const [slow, setSlow] = useState('');
  const [failed, setFailed] = useState('');
  const settled = useRef('');
  const hasFailed = failed === address;

  const retry = () => {
    settled.current = '';
    setFailed('');
    setAttempt(count => count + 1);
  };

  useEffect(() => {
    if (!showPlaceholder || standIn) return undefined;
    const timer = setTimeout(() => {
      if (settled.current !== address) setSlow(address);
    }, SPINNER_AFTER);
    return () => clearTimeout(timer);
  }, [address, attempt, showPlaceholder, standIn]);

  useEffect(() => {
    if (!hasFailed || noRetry) return undefined;
    const timer = setTimeout(retry, RETRY_AFTER);
    return () => clearTimeout(timer);
  }, [hasFailed, noRetry]);

  const settle = () => {
    settled.current = address;
    setSlow('');
  };

  return (
    <>
      <PictureSurface
        key={attempt}
        source={{...(source as object), uri: localSource(address)}}
        fit={contentFits[resizeMode]}
        standIn={standIn}
        hasGround={showPlaceholder && !standIn}
        tintColor={tintColor}
        style={imgStyle}
        accessibilityLabel={accessibilityLabel}
        onLayout={onLayout}
        onLoad={size => {
          settle();
          // A row can come back to a picture that failed before it had another.
          setFailed('');
          onLoad?.(size);
          onLoadEnd?.();
        }}
        onError={() => {
          settle();
          setFailed(address);
          onError?.();
          onLoadEnd?.();
        }}
      />
      {slow === address && (
        <View pointerEvents="none" style={[StyleSheet.absoluteFill, CommonStyles.flexCenter]}>
          <Spinner size={20} />
        </View>
      )}
      {hasFailed && isStatic && (
        <View pointerEvents="none" style={[StyleSheet.absoluteFill, CommonStyles.flexCenter]}>
          <SKIcon icon={SKIconType.imagePlace} size={SKFontSize.size20} color={SKColors.grey300} />
        </View>
      )}
      {hasFailed && !noRetry && !isStatic && (
        <CustomButton
          disableEffect
          accessibilityLabel={LanguageText.dynamic.kTryAgain}
          onPress={retry}
          style={[StyleSheet.absoluteFill, CommonStyles.flexCenter, styles.retry]}
        >
          <SKIcon icon={SKIconType.refresh} size={SKFontSize.size20} color={SKColors.grey400} />
        </CustomButton>
      )}
    </>
  );
}

const styles = StyleSheet.create({
  // Without a size of its own a picture would stand as large as its file.
  asset: {width: '100%', height: '100%'},
  // Above the touch area of the picture itself.
  retry: {zIndex: 1},
});
