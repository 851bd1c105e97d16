import {type ImageProps} from 'react-native';

/** One of the app's own pictures. */
export type AssetPictureProps = Pick<
  ImageProps,
  'source' | 'resizeMode' | 'tintColor' | 'style' | 'accessibilityLabel' | 'onLayout' | 'onError'
> & {onLoad?: () => void; onLoadEnd?: () => void};
