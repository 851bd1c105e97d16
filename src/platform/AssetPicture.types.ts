import {type ImageProps} from 'react-native';

/** One of the app's own pictures. */
export type AssetPictureProps = Pick<
  ImageProps,
  'source' | 'resizeMode' | 'tintColor' | 'style' | 'accessibilityLabel' | 'onLayout'
> & {onLoad?: () => void; onLoadEnd?: () => void; onError?: () => void};
