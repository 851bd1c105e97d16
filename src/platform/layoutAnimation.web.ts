import {type LayoutAnimationConfig} from 'react-native';

import {wantsCalm} from './calm';
import {type LayoutAnimationModule} from './layoutAnimation.types';

/** A change that takes longer to come belongs to something else. */
const PATIENCE_MS = 200;

const easings: Record<string, string> = {
  linear: 'linear',
  easeIn: 'ease-in',
  easeOut: 'ease-out',
  easeInEaseOut: 'ease-in-out',
};
const hidden: Record<string, Keyframe> = {
  opacity: {opacity: 0},
  scaleXY: {transform: 'scale(0)'},
  scaleX: {transform: 'scaleX(0)'},
  scaleY: {transform: 'scaleY(0)'},
};

type Places = Map<Element, DOMRect>;
type Step = LayoutAnimationConfig['create'];

function placesOf(root: Element): Places {
  const places: Places = new Map();
  for (const element of root.querySelectorAll('*')) {
    const place = element.getBoundingClientRect();
    const isInSight = place.bottom > 0 && place.top < window.innerHeight && place.right > 0;
    if (isInSight && place.left < window.innerWidth) places.set(element, place);
  }
  return places;
}

/** Lets each element glide from its former place. What it contains moves along, so only the rest counts there. */
function glide(before: Places, options: KeyframeAnimationOptions): boolean {
  const shifts = new Map<Element, {x: number; y: number}>();
  const moves: [element: Element, transform: string][] = [];
  for (const [element, {left, top}] of before) {
    if (!element.isConnected) continue;
    const now = element.getBoundingClientRect();
    const shift = {x: left - now.left, y: top - now.top};
    const around = (element.parentElement && shifts.get(element.parentElement)) || {x: 0, y: 0};
    shifts.set(element, shift);
    const [x, y] = [shift.x - around.x, shift.y - around.y];
    if (Math.abs(x) + Math.abs(y) > 1) moves.push([element, `translate(${x}px, ${y}px)`]);
  }
  for (const [element, transform] of moves) {
    element.animate({transform: [transform, 'translate(0)']}, {...options, composite: 'add'});
  }
  return moves.length > 0;
}

/** Whether something in this place lay over all that its parent still shows. */
function covers({width, height}: DOMRect, parent: Element): boolean {
  const frame = parent.getBoundingClientRect();
  return parent.childElementCount > 0 && width === frame.width && height === frame.height;
}

/** Keeps a removed element in its former place until its motion ends, above or below what has replaced it. */
function linger(
  element: HTMLElement,
  parent: Element,
  place: DOMRect,
  motion: () => Animation,
  isAbove: boolean,
): void {
  const frame = parent.getBoundingClientRect();
  Object.assign(element.style, {
    position: 'absolute',
    left: `${place.left - frame.left}px`,
    top: `${place.top - frame.top}px`,
    width: `${place.width}px`,
    height: `${place.height}px`,
    margin: '0',
  });
  element.inert = true;
  if (isAbove) parent.append(element);
  else parent.prepend(element);
  const remove = () => element.remove();
  motion().finished.then(remove, remove);
}

export const animatesLayouts: LayoutAnimationModule['animatesLayouts'] = true;

/** What React Native means to do, and leaves out in a browser. */
export const animateNextLayout: LayoutAnimationModule['animateNextLayout'] = config => {
  const root = document.getElementById('root');
  if (!root || wantsCalm()) return;
  const before = placesOf(root);
  const timing = (step: Step) => ({
    duration: step?.duration ?? config.duration,
    easing: easings[step?.type ?? 'linear'] ?? 'linear',
  });

  const watcher = new MutationObserver(records => {
    const elementsIn = (list: NodeList) => [...list].filter(node => node instanceof HTMLElement);
    const added = records.flatMap(({addedNodes}) => elementsIn(addedNodes)).filter(({isConnected}) => isConnected);
    const removed = records.flatMap(({target, removedNodes}) =>
      elementsIn(removedNodes).flatMap(element => (element.isConnected ? [] : [{element, parent: target as Element}])),
    );
    // What was drawn ahead, unseen, takes the place of something else without being added.
    const emptied = new Set(removed.map(({parent}) => parent));
    for (const {type, target} of records) {
      if (type !== 'attributes' || !(target instanceof HTMLElement) || before.has(target)) continue;
      if (target.parentElement && emptied.has(target.parentElement) && !added.includes(target)) added.push(target);
    }
    const hasMoved = config.update ? glide(before, timing(config.update)) : false;
    if (!hasMoved && added.length + removed.length === 0) return;
    watcher.disconnect();
    const {create} = config;
    const parents = new Set(added.map(element => element.parentElement));
    for (const {element, parent} of removed) {
      const place = before.get(element);
      if (!place || !parent.isConnected) continue;
      const isReplaced = parents.has(parent as HTMLElement);
      const isCover = !isReplaced && covers(place, parent);
      // What appears in the place of something else covers it bit by bit, and doesn't rise out of nothing.
      const frames =
        config.delete || isCover
          ? [{}, hidden[config.delete?.property ?? 'opacity']]
          : [{}, {opacity: 1}, {opacity: 0}];
      const motion = () => element.animate(frames, timing(config.delete ?? create));
      if (config.delete || (create && (isReplaced || isCover))) {
        linger(element, parent, place, motion, !create || isCover);
      }
    }
    if (create) added.forEach(element => element.animate([hidden[create.property ?? 'opacity'], {}], timing(create)));
  });
  watcher.observe(root, {childList: true, subtree: true, attributes: true, attributeFilter: ['class', 'style']});
  setTimeout(() => watcher.disconnect(), PATIENCE_MS);
};
