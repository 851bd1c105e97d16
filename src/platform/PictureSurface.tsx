import {Image} from 'expo-image';
import {useContext} from 'react';
import {Image as PlainImage} from 'react-native';

import {resizeModes} from './pictureFits';
import {type PictureSurfaceProps} from './PictureSurface.types';
import {PictureWaitContext, useAwaitedPicture} from './PictureWait';

/** A picture from an address, kept on the device for the next time. */
export function PictureSurface(props: PictureSurfaceProps) {
  const {source, fit, standIn, accessibilityLabel, onLoad, ...rest} = props;
  const isDrawnIntoFile = Boolean(useContext(PictureWaitContext));
  if (isDrawnIntoFile) return <DrawablePicture {...props} />;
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

/** The usual kind lies in the memory of the graphics chip, from where the system draws nothing into a file. */
function DrawablePicture({source, fit, standIn, onLoad, onError, ...rest}: PictureSurfaceProps) {
  const settle = useAwaitedPicture(source.uri);
  return (
    <PlainImage
      {...rest}
      source={source}
      defaultSource={standIn}
      resizeMode={resizeModes[fit]}
      // A picture that is still fading in would be drawn pale.
      fadeDuration={0}
      onLoad={({nativeEvent}) => {
        settle();
        onLoad(nativeEvent.source);
      }}
      onError={() => {
        settle();
        onError();
      }}
    />
  );
}
