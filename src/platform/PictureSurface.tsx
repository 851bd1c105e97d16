import {Image} from 'expo-image';
import {useContext} from 'react';
import {Image as PlainImage} from 'react-native';

import {resizeModes} from './pictureFits';
import {type PictureSurfaceProps} from './PictureSurface.types';
import {PictureWaitContext, useAwaitedPicture} from './PictureWait';

/** An even grey that lets most of what lies below through. */
const ground = {thumbhash: 'IAiCBQACd3d3d3d3d3d3d3d3d3d3d3d3dw=='};

/** With a time in its address: such a file is written anew for each badge, and its picture is shown only once. */
const isPassing = (uri: string) => /\?t=\d+$/.test(uri);

/** Shown since the app started: such a picture is at hand, and simply there. */
const seen = new Set<string>();

/** A picture from an address, kept on the device for the next time. */
export function PictureSurface(props: PictureSurfaceProps) {
  const {source, fit, standIn, hasGround, accessibilityLabel, onLoad, ...rest} = props;
  const {uri} = source;
  const isAtHand = seen.has(uri);
  const isDrawnIntoFile = Boolean(useContext(PictureWaitContext));
  if (isDrawnIntoFile) return <DrawablePicture {...props} />;
  return (
    // No transition: a row that takes another picture while the former one fades in would stay empty.
    <Image
      {...rest}
      source={source}
      recyclingKey={uri}
      placeholder={standIn ?? (hasGround && !isAtHand ? ground : undefined)}
      placeholderContentFit={standIn === undefined ? 'fill' : fit}
      contentFit={fit}
      cachePolicy={isPassing(uri) ? 'none' : 'memory-disk'}
      accessible={Boolean(accessibilityLabel)}
      accessibilityLabel={accessibilityLabel}
      onLoad={event => {
        if (!isPassing(uri)) seen.add(uri);
        onLoad(event.source);
      }}
    />
  );
}

/** The usual kind lies in the memory of the graphics chip, from where the system draws nothing into a file. */
function DrawablePicture({source, fit, standIn, hasGround: _hasGround, onLoad, onError, ...rest}: PictureSurfaceProps) {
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
