import {Gesture} from 'react-native-gesture-handler';
import {useAnimatedStyle, useSharedValue, withTiming} from 'react-native-reanimated';
import {scheduleOnRN} from 'react-native-worklets';

import {isRTL} from '@/platform/layoutDirection';
import {type StoryMove} from './storyOrder';

type PulseGestures = {
  /** Of the page. */
  width: number;
  move: (way: StoryMove) => void;
  actionHold: (resume?: boolean) => void;
  dismiss: () => void;
};

/** So near to the edge where the stories begin a touch leads back. */
const BACK_AREA = 100;
const CLAIMED_DRAG = 10;
const DECIDING_DRAG = 200;
const FLING = 200;
const AWAY = 500;
const STEEPEST = 70;

/** A touch goes on or back, a long one holds the story, a drag sends it away or turns to another poster. */
export function usePulseGestures({width, move, actionHold, dismiss}: PulseGestures) {
  const translateY = useSharedValue(0);
  /** How far a sideways drag has turned the page. */
  const rotateY = useSharedValue(0);
  const isMirrored = isRTL();

  const moved = useAnimatedStyle(() => {
    const part = Math.max(-1, Math.min(1, rotateY.value / width));
    // The page turns about the edge that it is drawn to.
    const edge = (part < 0 ? -1 : 1) * (width / 2);
    return {
      opacity: 1 - Math.max(0, Math.min(1, (translateY.value - 50) / (AWAY - 50))),
      transform: [
        {perspective: 4 * width},
        {translateY: translateY.value},
        {translateX: edge},
        {rotateY: `${part * STEEPEST}deg`},
        {translateX: -edge},
      ],
    };
  });

  const actionSwipe = (travel: number) => {
    const isForward = travel < 0 !== isMirrored;
    if (Math.abs(travel) > DECIDING_DRAG) move(isForward ? 'nextGroup' : 'backGroup');
    else actionHold(true);
    rotateY.value = 0;
  };

  const pan = Gesture.Pan()
    .minDistance(CLAIMED_DRAG)
    .maxPointers(1)
    .onStart(() => scheduleOnRN(actionHold))
    .onUpdate(({translationX, translationY}) => {
      const isDown = translateY.value > 0 || (rotateY.value === 0 && translationY > Math.abs(translationX));
      translateY.value = isDown ? translationY : 0;
      rotateY.value = isDown ? 0 : translationX;
    })
    .onEnd(({translationY, velocityY}) => {
      if (rotateY.value !== 0) {
        scheduleOnRN(actionSwipe, rotateY.value);
      } else if (translationY > DECIDING_DRAG || velocityY > FLING) {
        translateY.value = withTiming(AWAY);
        scheduleOnRN(dismiss);
      } else {
        translateY.value = withTiming(0, {duration: 150});
        scheduleOnRN(actionHold, true);
      }
    });
  const hold = Gesture.LongPress()
    // What moves is a drag.
    .maxDistance(AWAY)
    .onStart(() => scheduleOnRN(actionHold))
    .onEnd(() => scheduleOnRN(actionHold, true));
  const tap = Gesture.Tap()
    .maxDistance(CLAIMED_DRAG)
    .onEnd(({x}, isDone) => {
      if (isDone) scheduleOnRN(move, (isMirrored ? width - x : x) > BACK_AREA ? 'next' : 'back');
    });

  return {gesture: Gesture.Race(pan, hold, tap), moved};
}
