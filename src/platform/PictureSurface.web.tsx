import {type CSSProperties, useId, useState} from 'react';
import {Image, StyleSheet, View} from 'react-native';

import {resizeModes} from './pictureFits';
import {type PictureSurfaceProps} from './PictureSurface.types';
import {useAwaitedPicture} from './PictureWait';

const filling: CSSProperties = {position: 'absolute', width: '100%', height: '100%'};

/** The browser's own picture and cache: in the rows of a long list anything more would make frames late. */
export function PictureSurface({
  source: {uri},
  fit,
  standIn,
  tintColor,
  accessibilityLabel,
  style,
  onLayout,
  onLoad,
  onError,
}: PictureSurfaceProps) {
  const tint = useId();
  const settle = useAwaitedPicture(uri);
  const [loaded, setLoaded] = useState('');
  return (
    <View style={[styles.frame, style]} onLayout={onLayout}>
      {standIn !== undefined && loaded !== uri && (
        <Image source={standIn} resizeMode={resizeModes[fit]} style={StyleSheet.absoluteFill} />
      )}
      {tintColor !== undefined && (
        <svg width={0} height={0} style={{position: 'absolute'}}>
          <filter id={tint}>
            <feFlood floodColor={tintColor} />
            <feComposite in2="SourceAlpha" operator="in" />
          </filter>
        </svg>
      )}
      <img
        // The picture before would otherwise show until this one is there.
        key={uri}
        src={uri}
        alt={accessibilityLabel ?? ''}
        // As on the phone: a mouse would otherwise drag the picture away instead of what it lies on.
        draggable={false}
        style={{...filling, objectFit: fit, filter: tintColor && `url("#${tint}")`}}
        onLoad={({currentTarget: {naturalWidth, naturalHeight}}) => {
          settle();
          if (standIn !== undefined) setLoaded(uri);
          onLoad({width: naturalWidth, height: naturalHeight});
        }}
        onError={({currentTarget}) => {
          // The browser's own mark for a broken picture says nothing to the user.
          currentTarget.style.visibility = 'hidden';
          settle();
          onError();
        }}
      />
    </View>
  );
}

const styles = StyleSheet.create({frame: {overflow: 'hidden'}});
