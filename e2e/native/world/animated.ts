/*
 * Answers the calls to React Native's animation driver: changes to the node graph do nothing, and
 * a started motion waits and then reports its target value. The running map links start, timer and
 * stop: whichever of the last two deletes the id first calls the callback, and the other then
 * finds nothing to do.
 */
import {type Members} from './strict';

interface Motion {
  iterations?: number;
  frames?: number[];
  toValue?: number;
}

type Ended = (result: {finished: boolean; value: number}) => void;

/** Motions take their time and end, but nothing moves. */
export function animatedModule(): Members {
  const running = new Map<number, Ended>();
  const quiet = [
    ...['startOperationBatch', 'finishOperationBatch', 'createAnimatedNode', 'updateAnimatedNodeConfig'],
    ...['startListeningToAnimatedNodeValue', 'stopListeningToAnimatedNodeValue', 'connectAnimatedNodes'],
    ...['disconnectAnimatedNodes', 'setAnimatedNodeValue', 'setAnimatedNodeOffset', 'flattenAnimatedNodeOffset'],
    ...['extractAnimatedNodeOffset', 'connectAnimatedNodeToView', 'disconnectAnimatedNodeFromView'],
    ...['restoreDefaultValues', 'dropAnimatedNode', 'addAnimatedEventToView', 'removeAnimatedEventFromView'],
    ...['addListener', 'removeListeners', 'connectAnimatedNodeToShadowNodeFamily'],
  ];
  return {
    ...Object.fromEntries(quiet.map(name => [name, () => undefined])),
    getValue: (_node: number, done: (value: number) => void) => done(0),
    startAnimatingNode(id: number, _node: number, {iterations = 1, frames, toValue = 0}: Motion, done: Ended) {
      running.set(id, done);
      // A negative count is an endless loop: no timer is set, and the entry stays until
      // stopAnimation takes it.
      if (iterations < 0) return;
      // Without frames the wait is 20 * 16 = 320 ms; 60 frames take 960 ms.
      setTimeout(
        () => {
          if (running.delete(id)) done({finished: true, value: toValue});
        },
        (frames?.length ?? 20) * 16,
      );
    },
    stopAnimation(id: number) {
      // The callback must be read before delete drops it. The timer lets stopAnimation return
      // before the callback runs.
      const done = running.get(id);
      if (running.delete(id)) setTimeout(() => done?.({finished: false, value: 0}), 0);
    },
  };
}
