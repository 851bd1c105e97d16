import {emit} from './events';
import {type Drawn, parentOf, type Props} from './screen';
import {type Members} from './strict';
import {sendToSurface} from './worklets';

/** Recognisers of gestures, which the app attaches to its views. */

interface Recogniser {
  name: string;
  config: Props;
  viewTag?: number;
  /** Whom it tells: 1 is the surface, the others are functions of the app. */
  audience?: number;
}

const UNDETERMINED = 0;
const BEGAN = 2;
const ACTIVE = 4;
const END = 5;

const recognisers = new Map<number, Recogniser>();

export const gestureModule: Members = {
  handleSetJSResponder() {},
  handleClearJSResponder() {},
  flushOperations() {},
  install: () => true,
  createGestureHandler: (name: string, tag: number, config: Props) => void recognisers.set(tag, {name, config}),
  attachGestureHandler(tag: number, viewTag: number, audience: number) {
    Object.assign(recognisers.get(tag) ?? {}, {viewTag, audience});
  },
  updateGestureHandler(tag: number, config: Props) {
    Object.assign(recognisers.get(tag)?.config ?? {}, config);
  },
  dropGestureHandler: (tag: number) => void recognisers.delete(tag),
};

function recogniserAt(found: Drawn, name: string) {
  for (let view: Drawn | undefined = found; view; view = parentOf(view)) {
    const {tag} = view;
    const entry = [...recognisers].find(
      ([, one]) => one.viewTag === tag && one.name === name && one.config.enabled !== false,
    );
    if (entry) return {view, tag: entry[0], audience: entry[1].audience};
  }
  throw new Error(`Nothing there reacts to ${name}`);
}

/**
 * Makes a gesture on a view or on what lies around it, such as "PanGestureHandler". `steps` are what its events tell,
 * from the first touch to the last.
 */
export function gesture(found: Drawn, name: string, steps: Props[]): void {
  const {view, tag, audience} = recogniserAt(found, name);
  const tell = (event: string, values: Props) => {
    const all = {handlerTag: tag, target: view.tag, numberOfPointers: 1, pointerType: 0, ...values};
    if (audience === 1) sendToSurface(view, event, all);
    else emit(event, all);
  };
  const changeState = (oldState: number, state: number, values: Props) =>
    tell('onGestureHandlerStateChange', {...values, oldState, state});
  const first = steps[0];
  const last = steps[steps.length - 1];
  changeState(UNDETERMINED, BEGAN, first);
  changeState(BEGAN, ACTIVE, first);
  for (const step of steps) tell('onGestureHandlerEvent', {...step, state: ACTIVE});
  changeState(ACTIVE, END, last);
}

/** Draws a finger over a view. */
export function drag(view: Drawn, x: number, y: number): void {
  const steps = [0, 0.5, 1].map(part => ({
    ...{x: 100 + x * part, y: 100 + y * part, absoluteX: 100 + x * part, absoluteY: 100 + y * part},
    ...{translationX: x * part, translationY: y * part, velocityX: x * 4, velocityY: y * 4},
  }));
  gesture(view, 'PanGestureHandler', steps);
}
