import {type ReactElement, useEffectEvent, useLayoutEffect, useRef} from 'react';
import {StyleSheet, View} from 'react-native';

import {pressBack} from './backButton';
import {wantsCalm} from './calm';
import {leaveGhost} from './ghost';
import {isRTL} from './layoutDirection';
import {type MovingScreen, type ScreenMotionModule} from './screenMotion.types';

/** Where a screen is before it comes and after it has gone, and how far that moves the one below. */
type Away = {transform?: string; opacity?: number; below?: string; duration: number};

const EASING = 'cubic-bezier(0.2, 0, 0, 1)';
/** A finger that sets down this close to the edge means the way back, and has to go a third of the way. */
const EDGE = 24;
const ENOUGH = 0.33;

function awayBy(animation = 'default', duration?: number): Away | undefined {
  const side = isRTL() ? -1 : 1;
  switch (animation) {
    case 'none':
      return undefined;
    case 'fade':
      return {opacity: 0, duration: duration ?? 200};
    case 'fade_from_bottom':
      return {transform: 'translateY(8%)', opacity: 0, duration: duration ?? 250};
    case 'slide_from_bottom':
      return {transform: 'translateY(100%)', duration: duration ?? 350};
    default:
      return {transform: `translateX(${side * 100}%)`, below: `translateX(${side * -25}%)`, duration: duration ?? 350};
  }
}

/** A covered screen is hidden at once; an animation can show it for as long as the other one moves. */
function moveBelow(scene: Element, frames: (string | undefined)[], duration: number): Animation | undefined {
  const below = scene.previousElementSibling;
  const transform = frames.map(frame => frame ?? 'none');
  return below?.animate({contentVisibility: ['visible', 'visible'], transform}, {duration, easing: EASING});
}

function enter(scene: HTMLElement, {transform = 'none', opacity = 1, below, duration}: Away): void {
  scene.animate({transform: [transform, 'none'], opacity: [opacity, 1]}, {duration, easing: EASING});
  moveBelow(scene, ['none', below], duration);
}

function leave(scene: HTMLElement, {transform = 'none', opacity = 1, below, duration}: Away, start = 'none'): void {
  leaveGhost(scene, () => {
    moveBelow(scene, [below, 'none'], duration);
    return scene.animate({transform: [start, transform], opacity: [1, opacity]}, {duration, easing: EASING});
  });
}

/** A screen follows the finger that draws it off its edge, as phones have it. */
function followFinger(scene: HTMLElement): () => void {
  let start: {x: number; y: number} | undefined;
  let travel = 0;
  let shown: Animation | undefined;

  const touchStart = ({touches, target}: TouchEvent) => {
    const {left, right} = scene.getBoundingClientRect();
    const {clientX: x, clientY: y} = touches[0];
    const isAtEdge = (isRTL() ? right - x : x - left) < EDGE;
    const isLocked = (target as Element).closest('[data-locked]');
    start = isAtEdge && touches.length === 1 && !isLocked ? {x, y} : undefined;
    travel = 0;
  };
  const touchMove = (event: TouchEvent) => {
    if (!start) return;
    const {clientX, clientY} = event.touches[0];
    const way = (clientX - start.x) * (isRTL() ? -1 : 1);
    if (!travel && Math.abs(clientY - start.y) > way) {
      start = undefined;
      return;
    }
    event.preventDefault();
    travel = Math.max(1, way);
    shown ??= moveBelow(scene, [undefined, undefined], 60_000);
    scene.style.transform = `translateX(${isRTL() ? -travel : travel}px)`;
  };
  const touchEnd = () => {
    start = undefined;
    if (!travel) return;
    if (travel > scene.clientWidth * ENOUGH) pressBack();
    travel = 0;
    // A screen that asks before it is left, or that was not drawn far enough, returns to its place.
    setTimeout(() => {
      const hide = () => {
        shown?.cancel();
        shown = undefined;
      };
      if (scene.inert) return hide();
      const from = scene.style.transform;
      scene.style.transform = '';
      scene.animate({transform: [from, 'none']}, {duration: 200, easing: EASING}).finished.then(hide, hide);
    }, 50);
  };

  const following = new AbortController();
  const {signal} = following;
  scene.addEventListener('touchstart', touchStart, {passive: true, signal});
  scene.addEventListener('touchmove', touchMove, {passive: false, signal});
  scene.addEventListener('touchend', touchEnd, {signal});
  scene.addEventListener('touchcancel', touchEnd, {signal});
  return () => following.abort();
}

/** The navigator's own frame around a screen and its header, which fills the stack. */
function sceneAround(element: HTMLElement): HTMLElement | undefined {
  let frame: HTMLElement | null = element;
  while (frame && getComputedStyle(frame).position !== 'absolute') frame = frame.parentElement;
  return frame ?? undefined;
}

let sheet: HTMLStyleElement | undefined;

/**
 * The navigators take a covered screen out of the layout, where a long list forgets its place. So it keeps its room,
 * and only its content is passed over.
 */
function keepWhileCovered(scene: HTMLElement): void {
  if (!sheet) {
    sheet = document.createElement('style');
    sheet.textContent =
      '[data-scene][style*="display: none"] {display: flex !important; content-visibility: hidden; pointer-events: none}';
    document.head.append(sheet);
  }
  scene.dataset.scene = '';
}

/** A browser's stack only swaps its screens. */
function Moving({children, navigation, options}: MovingScreen) {
  const content = useRef<View>(null);
  const isFirst = useRef(navigation.getState().index === 0);
  const {animation, animationDuration, gestureEnabled = true} = options;
  const away = useEffectEvent(() => (wantsCalm() ? undefined : awayBy(animation, animationDuration)));

  useLayoutEffect(() => {
    const drawn = content.current as unknown as HTMLElement;
    const scene = sceneAround(drawn);
    if (scene) keepWhileCovered(scene);
    if (isFirst.current || !scene) return undefined;
    const motion = away();
    if (motion) enter(scene, motion);
    const stopFollowing = followFinger(scene);
    return () => {
      stopFollowing();
      const back = away();
      const place = scene.style.transform;
      if (!back || !drawn.checkVisibility()) return;
      // Where a finger has drawn it aside, it goes on that way.
      if (place) leave(scene, {...awayBy(), below: undefined, duration: 200}, place);
      else leave(scene, back);
    };
  }, []);

  return (
    <View ref={content} style={styles.content} {...(gestureEnabled ? undefined : {dataSet: {locked: ''}})}>
      {children}
    </View>
  );
}

export const drawsAhead: ScreenMotionModule['drawsAhead'] = true;

export const moveScreen: ScreenMotionModule['moveScreen'] = screen => <Moving {...screen} />;

function Held({children}: {children: ReactElement}) {
  const content = useRef<View>(null);
  useLayoutEffect(() => {
    const scene = sceneAround(content.current as unknown as HTMLElement);
    if (scene) keepWhileCovered(scene);
  }, []);
  return (
    <View ref={content} style={styles.content}>
      {children}
    </View>
  );
}

export const holdScreen: ScreenMotionModule['holdScreen'] = ({children}) => <Held>{children}</Held>;

const styles = StyleSheet.create({content: {flex: 1}});
