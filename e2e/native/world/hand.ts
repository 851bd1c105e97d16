import {emit} from './events';
import {host} from './host';
import {focus, hide, leave} from './keyboard';
import {type Drawn, isShown, parentOf, SCREEN, send, textOf, views} from './screen';

/** A finger and an eye. */

export const texts = () =>
  views()
    .filter(view => view.viewName === 'RCTText' && isShown(view))
    .map(textOf);

/** The uppermost view with this text or accessibility label. */
export function find(text: string | RegExp): Drawn | undefined {
  const isIt = (written: unknown) =>
    typeof text === 'string' ? written === text : typeof written === 'string' && text.test(written);
  return views().findLast(
    view =>
      (isIt(view.props.accessibilityLabel) || (view.viewName === 'RCTText' && isIt(textOf(view)))) && isShown(view),
  );
}

export const findRole = (role: string) =>
  views().findLast(view => view.props.accessibilityRole === role && isShown(view));

/** The last field that can be typed into. */
export const field = () =>
  views().findLast(view => view.viewName === 'AndroidTextInput' && view.props.editable !== false && isShown(view));

/** The addresses of the pictures on the screen. */
export const pictures = () =>
  views()
    .filter(view => view.viewName.includes('Image') && isShown(view))
    .flatMap(({props}) => (props.source ?? []) as {uri?: string}[])
    .map(({uri = ''}) => uri);

/** The system passes by what lets touches through. */
function touched(found: Drawn): Drawn {
  let view = found;
  for (let above: Drawn | undefined = found; above; above = parentOf(above)) {
    if (above.props.pointerEvents === 'none') view = parentOf(above) ?? above;
    if (above.props.pointerEvents === 'box-only') view = above;
  }
  return view;
}

/** Whether a touch comes to what reacts to it: a sheet lets touches through until it stands. */
export function isReachable(found: Drawn): boolean {
  let reacts = false;
  for (let above: Drawn | undefined = found; above; above = parentOf(above)) {
    reacts ||= Boolean(above.props.onStartShouldSetResponder);
    if (reacts && above.props.pointerEvents === 'none') return false;
  }
  return true;
}

export function touch(found: Drawn): void {
  const view = touched(found);
  // Nothing is measured here, but each view has a place of its own.
  const place = {pageX: 100 * view.tag, pageY: 5, locationX: 5, locationY: 5};
  const finger = {identifier: 1, ...place, timestamp: host.now(), target: view.tag, force: 1};
  send(view, 'topTouchStart', {touches: [finger], changedTouches: [finger], ...finger});
  setTimeout(() => send(view, 'topTouchEnd', {touches: [], changedTouches: [finger], ...finger}), 20);
}

export function type(view: Drawn, text: string): void {
  focus(view);
  send(view, 'topChange', {text, eventCount: 1});
}

export function submit(view: Drawn, text: string): void {
  send(view, 'topSubmitEditing', {text});
  if (view.props.submitBehavior === 'blurAndSubmit') leave(view);
}

/** Scrolls what lies around a view to a place. */
export function scroll(found: Drawn, x: number, y: number): void {
  let view: Drawn | undefined = found;
  while (view && !view.viewName.includes('ScrollView')) view = parentOf(view);
  if (!view) throw new Error('Nothing there can be scrolled');
  const event = {contentOffset: {x, y}, contentSize: {...SCREEN, height: y + SCREEN.height}, layoutMeasurement: SCREEN};
  for (const type of ['topScrollBeginDrag', 'topScroll', 'topScrollEndDrag', 'topMomentumScrollEnd']) {
    send(view, type, event);
  }
}

export function back(): void {
  if (!hide()) emit('hardwareBackPress');
}
