import {useState} from 'react';
import {StyleSheet} from 'react-native';

import {NetworkAPI} from '@/core/http/NetworkAPI';
import {AppImage} from '@/core/ui/AppImage';
import {ZoomView, type ZoomViewProps} from './ZoomView';

type ZoomablePhotoProps = Omit<ZoomViewProps, 'children' | 'contentRatio'> & {
  /** A path on the server or any other address. */
  source: string;
};

/** A photo in its full size, all of it in view until it is enlarged. */
export function ZoomablePhoto({source, ...zoom}: ZoomablePhotoProps) {
  const [ratio, setRatio] = useState<number>();
  return (
    <ZoomView {...zoom} contentRatio={ratio}>
      <AppImage
        source={NetworkAPI.getImagePath(source, 100)}
        style={StyleSheet.absoluteFill}
        onLoad={size => setRatio(size && size.width / size.height)}
      />
    </ZoomView>
  );
}
