import {type CSSProperties, useContext, useId, useLayoutEffect, useRef, useState} from 'react';
import {Image, StyleSheet, View} from 'react-native';

import {wantsCalm} from './calm';
import {resizeModes} from './pictureFits';
import {type PictureSurfaceProps} from './PictureSurface.types';
import {PictureWaitContext, useAwaitedPicture} from './PictureWait';

const filling: CSSProperties = {position: 'absolute', width: '100%', height: '100%'};
/** Suits both appearances. */
const GROUND = 'rgba(128, 128, 128, 0.14)';
/** A picture that takes no longer was at hand, and is simply there. */
const AT_HAND_MS = 100;

const begun = new WeakMap<HTMLImageElement, number>();

/**
 * A browser shows the picture before until the next one is there, and draws that as it comes. It lies out of its own
 * frame until it is whole, so that the quiet ground stays in sight.
 */
function begin(image: HTMLImageElement, uri: string, ground: string): void {
  // One at hand can have come while a screen was only drawn ahead, when nobody listened: set again it tells again.
  if (!begun.has(image) && image.complete) image.src = uri;
  begun.set(image, performance.now());
  image.style.visibility = '';
  image.style.backgroundColor = ground;
  image.style.objectPosition = image.complete ? '' : '-9999px';
}

/** Done to the element itself: a picture that comes must not cost a row another drawing. */
function reveal(image: HTMLImageElement, canFade: boolean): void {
  image.style.backgroundColor = '';
  image.style.objectPosition = '';
  const isAtHand = performance.now() - (begun.get(image) ?? 0) < AT_HAND_MS;
  if (canFade && !isAtHand && !wantsCalm()) image.animate({opacity: [0.2, 1]}, 200);
}

/** The browser's own picture and cache: in the rows of a long list anything more would make frames late. */
export function PictureSurface({
  source: {uri},
  fit,
  standIn,
  hasGround,
  isOwn = false,
  tintColor,
  accessibilityLabel,
  style,
  onLayout,
  onLoad,
  onError,
}: PictureSurfaceProps) {
  const tint = useId();
  const settle = useAwaitedPicture(uri);
  const isDrawnIntoFile = Boolean(useContext(PictureWaitContext));
  const [loaded, setLoaded] = useState('');
  const element = useRef<HTMLImageElement>(null);
  const ground = hasGround ? GROUND : '';
  useLayoutEffect(() => {
    if (element.current && !isOwn) begin(element.current, uri, ground);
  }, [uri, isOwn, ground]);
  const picture = (
    <img
      // Rows of long lists keep their element for the next picture: a new one costs more than all else about it.
      key={isOwn ? uri : undefined}
      src={uri}
      alt={accessibilityLabel ?? ''}
      // As on the phone: a mouse would otherwise drag the picture away instead of what it lies on.
      draggable={false}
      ref={element}
      decoding={isOwn ? 'sync' : undefined}
      style={{
        ...filling,
        objectFit: fit,
        filter: tintColor && `url("#${tint}")`,
      }}
      onLoad={({currentTarget}) => {
        const {naturalWidth, naturalHeight} = currentTarget;
        // A picture that is still fading in would be drawn pale.
        reveal(currentTarget, !isOwn && !isDrawnIntoFile);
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
  );
  // Rows of long lists have one element less.
  const isBare = style === StyleSheet.absoluteFill && standIn === undefined && tintColor === undefined && !onLayout;
  if (isBare) return picture;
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
      {picture}
    </View>
  );
}

const styles = StyleSheet.create({frame: {overflow: 'hidden'}});
