import {StyleSheet} from 'react-native';

import {NetworkAPI} from '@/core/http/NetworkAPI';
import {AppImage} from '@/core/ui/AppImage';

import {ZoomView, type ZoomViewProps} from './ZoomView';

export type ZoomablePhotoProps = Omit<ZoomViewProps, 'children'> & {
  /** A path on the server or any other address. */
  source: string;
};

export function ZoomablePhoto({source, ...zoom}: ZoomablePhotoProps) {
  return (
    <ZoomView {...zoom}>
      <AppImage source={NetworkAPI.getImagePath(source, 100)} style={StyleSheet.absoluteFill} />
    </ZoomView>
  );
}
