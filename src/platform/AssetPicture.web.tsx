/*
 * Draws the app's own pictures in the browser through `PictureSurface`, translating the props of
 * React Native's image. A bundled module number is resolved to an address by expo-asset, while
 * other sources bring their own `uri`.
 */
import {Asset} from 'expo-asset';
import {type ImageResizeMode} from 'react-native';

import {type AssetPictureProps} from './AssetPicture.types';
import {PictureSurface} from './PictureSurface';
import {type PictureSurfaceProps} from './PictureSurface.types';

/**
 * Modes without an entry, such as 'contain' and 'repeat', fall back to 'contain' below.
 */
const fits: Partial<Record<ImageResizeMode, PictureSurfaceProps['fit']>> = {
  cover: 'cover',
  stretch: 'fill',
  center: 'none',
};

/** The toolkit's own picture leaves its place empty in the first frame, also when it was shown a moment ago. */
export function AssetPicture({
  source,
  resizeMode = 'cover',
  tintColor,
  onLoad,
  onLoadEnd,
  onError,
  ...rest
}: AssetPictureProps) {
  const uri = typeof source === 'number' ? Asset.fromModule(source).uri : (source as {uri?: string} | undefined)?.uri;
  if (!uri) return null;
  return (
    <PictureSurface
      {...rest}
      isOwn
      source={{uri}}
      fit={fits[resizeMode] ?? 'contain'}
      tintColor={tintColor as string | undefined}
      onLoad={() => {
        onLoad?.();
        onLoadEnd?.();
      }}
      onError={() => {
        onError?.();
        onLoadEnd?.();
      }}
    />
  );
}
