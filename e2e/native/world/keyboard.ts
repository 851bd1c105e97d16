import {emit} from './events';
import {host} from './host';
import {type Drawn, onCommand, onView, parentOf, SCREEN, send, textOf, viewsBelow} from './screen';

const HEIGHT = 300;

let focused: Drawn | undefined;
let isUp = false;

function move(isUpNow: boolean): void {
  if (isUp === isUpNow) return;
  isUp = isUpNow;
  const height = isUp ? HEIGHT : 0;
  emit(isUp ? 'keyboardDidShow' : 'keyboardDidHide', {
    duration: 0,
    endCoordinates: {screenX: 0, screenY: SCREEN.height - height, width: SCREEN.width, height},
  });
}

const isPressable = ({viewName, props}: Drawn) =>
  Boolean(props.onStartShouldSetResponder) && !/ScrollView|TextInput/.test(viewName);

/** The screen or the sheet around a field. */
function surroundings(field: Drawn): Drawn {
  const above = parentOf(field);
  const isWhole = !above || viewsBelow(above).some(({viewName}) => viewName === 'RNSScreen');
  return isWhole ? field : surroundings(above);
}

/** Where this isn't set, the first touch of a button only hides the keyboard. */
function checkScrollViews(field: Drawn) {
  for (const view of viewsBelow(surroundings(field))) {
    if (!/ScrollView$/.test(view.viewName) || !viewsBelow(view).some(isPressable)) continue;
    const {memoizedProps} = view.handle as {memoizedProps: {keyboardShouldPersistTaps?: string}};
    if (!memoizedProps.keyboardShouldPersistTaps)
      host.report(`The scroll view around "${textOf(view).slice(0, 80)}" needs "keyboardShouldPersistTaps"`);
  }
}

/** A field gets the focus, and the keyboard comes up. */
export function focus(field: Drawn): void {
  if (focused?.tag !== field.tag) {
    if (focused) send(focused, 'topBlur');
    focused = field;
    send(field, 'topFocus');
  }
  move(true);
  checkScrollViews(field);
}

export function leave(field: Drawn): void {
  if (focused?.tag !== field.tag) return;
  focused = undefined;
  send(field, 'topBlur');
  move(false);
}

/** The system's own way to hide the keyboard: the field keeps the focus. */
export function hide(): boolean {
  const wasUp = isUp;
  move(false);
  return wasUp;
}

onCommand((view, name) => {
  // The system answers when the app's script has come to its end.
  if (name === 'focus') setTimeout(() => focus(view), 0);
  if (name === 'blur') setTimeout(() => leave(view), 0);
});
onView(view => {
  if (view.viewName === 'AndroidTextInput' && view.props.autoFocus) focus(view);
});
