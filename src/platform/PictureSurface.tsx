import {Image} from 'expo-image';

import {type PictureSurfaceProps} from './PictureSurface.types';

/** A picture from an address, kept on the device for the next time. */
export function PictureSurface({source, fit, standIn, accessibilityLabel, onLoad, ...rest}: PictureSurfaceProps) {
  return (
    <Image
      {...rest}
      source={source}
      recyclingKey={source.uri}
      placeholder={standIn}
      placeholderContentFit={fit}
      contentFit={fit}
      cachePolicy="memory-disk"
      accessible={Boolean(accessibilityLabel)}
      accessibilityLabel={accessibilityLabel}
      onLoad={event => onLoad(event.source)}
    />
  );
}
