import {host} from './host';
import {faultOf} from './strict';

/*
 * React Native's renderer draws into this. Nothing is laid out: what holds other things is as large as the screen, and
 * a line is 50 high.
 */

export type Props = Record<string, unknown>;

export interface Drawn {
  tag: number;
  viewName: string;
  props: Props;
  children: Drawn[];
  /** By it the renderer finds the component again. */
  handle: unknown;
}

const drawn = new WeakSet<object>();
export const isView = (value: unknown) => drawn.has(value as object);

/** The app gets hold of views, but can't see into them. */
function opaque(fields: Drawn): Drawn {
  const properties = Object.entries(fields).map(([name, value]) => [name, {value: value as unknown, writable: true}]);
  const view = Object.defineProperties({}, Object.fromEntries(properties) as PropertyDescriptorMap) as Drawn;
  drawn.add(view);
  return view;
}

const clone = ({tag, viewName, props, children, handle}: Drawn, changes: Partial<Drawn> = {}): Drawn =>
  opaque({tag, viewName, props, children, handle, ...changes});

type Measured = (x: number, y: number, width: number, height: number, pageX?: number, pageY?: number) => void;

export const SCREEN = {width: 390, height: 844};
export const STATUS_BAR = 24;
export const insets = {top: STATUS_BAR, right: 0, bottom: 24, left: 0};

/** What animations have changed, by the views' numbers: the renderer doesn't hear of it. */
const animated = new Map<number, Props>();
export const animate = ({tag}: Drawn, changes: Props) => void animated.set(tag, {...animated.get(tag), ...changes});

/** Whether an animation has moved a view out of the window. */
export function isMovedAway(view: Drawn): boolean {
  const moves = (animated.get(view.tag)?.transform ?? []) as {translateX?: number}[];
  const shift = moves.find(({translateX}) => typeof translateX === 'number')?.translateX ?? 0;
  return shift >= SCREEN.width || shift + sizeOf(view).width <= 0;
}

export function isShown(view: Drawn): boolean {
  for (let above: Drawn | undefined = view; above; above = parentOf(above)) {
    const {display, activityState} = propsOf(above);
    // A navigator keeps the screens that it has left.
    if (display === 'none' || activityState === 0 || isMovedAway(above)) return false;
  }
  return true;
}

export const propsOf = ({tag, props}: Drawn): Props => ({...props, ...animated.get(tag)});

const roots = new Map<number, Drawn>();
const parents = new WeakMap<Drawn, Drawn>();
const greeted = new Set<number>();
let handleEvent: ((handle: unknown, type: string, event: Props) => void) | undefined;

/** Called with what the app tells a view to do. */
const commandObservers: ((view: Drawn, name: string) => void)[] = [];
export const onCommand = (observer: (typeof commandObservers)[0]) => void commandObservers.push(observer);

/** Called with every view that appears. */
const observers: ((view: Drawn) => void)[] = [];
export const onView = (observer: (view: Drawn) => void) => void observers.push(observer);

/** Called with every view that the system has cleared away. */
const dropObservers: ((view: Drawn) => void)[] = [];
export const onDrop = (observer: (view: Drawn) => void) => void dropObservers.push(observer);

/** Called with what a view takes when it is made, which is before it appears, and when it changes. */
const propsObservers: ((tag: number, viewName: string, props: Props) => void)[] = [];
export const onProps = (observer: (typeof propsObservers)[0]) => void propsObservers.push(observer);

export const parentOf = (view: Drawn) => parents.get(view);

function visit(view: Drawn, act: (view: Drawn) => void) {
  act(view);
  for (const child of view.children) {
    parents.set(child, view);
    visit(child, act);
  }
}

/** Everything on the screen, in the order in which it is drawn. */
export const views = (): Drawn[] => Array.from(roots.values()).flatMap(viewsBelow);

export const textOf = (view: Drawn): string =>
  view.viewName === 'RCTRawText' ? String(view.props.text ?? '') : view.children.map(textOf).join('');

/** Called with every event of a view. */
const eventObservers: ((view: Drawn, type: string, event: Props) => void)[] = [];
export const onEvent = (observer: (typeof eventObservers)[0]) => void eventObservers.push(observer);

export function send(view: Drawn, type: string, event: Props = {}): void {
  for (const observer of eventObservers) observer(view, type, event);
  handleEvent?.(view.handle, type, {target: view.tag, ...event});
}

export function sizeOf(view: Drawn) {
  const {viewName, children} = view;
  const {width, height, flex, top, bottom} = propsOf(view);
  const isLarge =
    /Scroll|Root|SafeArea|Screen|Drawer|Modal/i.test(viewName) ||
    Boolean(flex) ||
    (top === 0 && bottom === 0) ||
    children.some(child => child.viewName.includes('Scroll'));
  return {
    width: typeof width === 'number' ? width : SCREEN.width,
    height: typeof height === 'number' ? height : isLarge ? SCREEN.height : 50,
  };
}

function greet(view: Drawn) {
  const size = sizeOf(view);
  const {onLayout, onContentSizeChange, onTextLayout, source} = view.props;
  if (onLayout) send(view, 'topLayout', {layout: {x: 0, y: 0, ...size}});
  if (onContentSizeChange) send(view, 'topContentSizeChange', {contentSize: SCREEN});
  if (onTextLayout) send(view, 'topTextLayout', {lines: [{...size, x: 0, y: 0, text: textOf(view)}]});
  if (view.viewName === 'RNCSafeAreaProvider') {
    send(view, 'topInsetsChange', {insets, frame: {x: 0, y: 0, ...SCREEN}});
  }
  const [picture] = view.viewName.includes('Image') ? ((source ?? []) as {uri?: string}[]) : [];
  if (picture) send(view, 'topLoad', {source: {uri: picture.uri, url: picture.uri, width: 320, height: 240}});
  for (const observer of observers) observer(view);
}

/** A path without "file://" draws nothing on a phone, and nobody says so. */
function checkAddresses({viewName, props}: Drawn) {
  for (const name of ['source', 'src', 'placeholder']) {
    const given = props[name];
    for (const item of Array.isArray(given) ? (given as unknown[]) : [given]) {
      const address = typeof item === 'object' && item !== null ? (item as Props).uri : item;
      if (typeof address === 'string' && address.startsWith('/')) {
        host.report(`${viewName} got the path ${address} as its ${name}, which needs "file://"`);
      }
    }
  }
}

/** A browser passes over a value of the wrong kind, a phone ends the app. */
function takeProps(tag: number, viewName: string, props: Props | null) {
  const sources = host.viewProperties[viewName] ?? host.viewProperties.RCTView;
  for (const [name, value] of Object.entries(props ?? {})) {
    if (value === undefined || value === null) continue;
    const fault = Number.isNaN(value) ? 'a number' : sources[name] && faultOf(value, sources[name].value);
    if (fault) host.report(`${viewName}.${name} must be ${fault}`);
  }
  for (const observer of propsObservers) observer(tag, viewName, props ?? {});
}

/** A row of a list that takes another picture while the former one fades in stays empty. */
function checkFading({viewName, props}: Drawn) {
  if (viewName.includes('ExpoImage') && props.transition) host.report(`${viewName} must not fade its pictures in`);
}

/**
 * The system draws a raised view over those that follow it and lie lower, such as the label on a thumb. Only the
 * navigation raises headers on purpose, by one.
 */
function checkRaising({viewName, props}: Drawn) {
  if (Number(props.elevation) > 1)
    host.report(`${viewName} must get its shadow from "boxShadow", not from "elevation"`);
}

/** A browser draws a text wherever it stands, a phone only within a view for texts. */
function checkText(view: Drawn) {
  const around = parents.get(view)?.viewName ?? '';
  if (view.viewName === 'RCTRawText' && !/Text/.test(around)) {
    host.report(`The text "${String(view.props.text)}" stands in a ${around}, outside of any view for texts`);
  }
}

export function viewsBelow(root: Drawn | undefined): Drawn[] {
  const found: Drawn[] = [];
  if (root) visit(root, view => found.push(view));
  return found;
}

/** Takes a tree's next state, or its end. */
function replaceRoot(rootTag: number, root?: Drawn) {
  const former = viewsBelow(roots.get(rootTag));
  if (root) roots.set(rootTag, root);
  else roots.delete(rootTag);
  const left = new Set(viewsBelow(root).map(({tag}) => tag));
  const gone = former.filter(({tag}) => !left.has(tag));
  for (const observer of dropObservers) gone.forEach(observer);
}

function complete(rootTag: number, children: Drawn[]) {
  const root = {tag: rootTag, viewName: 'Root', props: {flex: 1}, children, handle: undefined};
  replaceRoot(rootTag, root);
  const fresh: Drawn[] = [];
  visit(root, view => {
    if (greeted.has(view.tag)) return;
    greeted.add(view.tag);
    fresh.push(view);
  });
  fresh.forEach(view => {
    checkAddresses(view);
    checkText(view);
    checkFading(view);
    checkRaising(view);
  });
  if (fresh.length) setTimeout(() => fresh.forEach(greet), 0);
}

export const removeRoot = (rootTag: number) => replaceRoot(rootTag);

const boxOf = (view: Drawn): [number, number, number, number] => {
  const {width, height} = sizeOf(view);
  return [0, 0, width, height];
};

export const measuring = {
  measure: (view: Drawn, done: Measured) => done(...boxOf(view), 0, 0),
  measureInWindow: (view: Drawn, done: Measured) => done(...boxOf(view)),
  measureLayout: (view: Drawn, _other: unknown, _fail: unknown, done: Measured) => done(...boxOf(view)),
  getBoundingClientRect: boxOf,
  compareDocumentPosition: () => 0,
  setNativeProps() {},
};

export const uiManager = {
  ...measuring,
  createNode(tag: number, viewName: string, _rootTag: number, props: Props | null, handle: unknown) {
    takeProps(tag, viewName, props);
    return opaque({tag, viewName, props: props ?? {}, handle, children: []});
  },
  cloneNode: (view: Drawn) => clone(view),
  cloneNodeWithNewChildren: (view: Drawn, children: Drawn[] = []) => clone(view, {children}),
  cloneNodeWithNewProps(view: Drawn, props: Props) {
    takeProps(view.tag, view.viewName, props);
    return clone(view, {props: {...view.props, ...props}});
  },
  // The children come before the properties in one of the renderer's two ways to call it.
  cloneNodeWithNewChildrenAndProps(view: Drawn, ...rest: [Drawn[], Props] | [Props]) {
    const [children, props] = rest.length === 2 ? rest : [[], rest[0]];
    takeProps(view.tag, view.viewName, props);
    return clone(view, {props: {...view.props, ...props}, children});
  },
  createChildSet: (): Drawn[] => [],
  appendChild(view: Drawn, child: Drawn) {
    view.children.push(child);
    return view;
  },
  appendChildToSet: (set: Drawn[], child: Drawn) => void set.push(child),
  completeRoot: complete,
  registerEventHandler(handler: typeof handleEvent) {
    handleEvent = handler;
  },
  configureNextLayoutAnimation: (_config: Props, done: () => void) => void setTimeout(done, 0),
  sendAccessibilityEvent() {},
  findShadowNodeByTag_DEPRECATED: () => null,
  dispatchCommand(view: Drawn, name: string) {
    for (const observer of commandObservers) observer(view, name);
  },
  setIsJSResponder() {},
  findNodeAtPoint: (_view: Drawn, _x: number, _y: number, done: (handle: null) => void) => done(null),
  unstable_DefaultEventPriority: 32,
  unstable_DiscreteEventPriority: 2,
  unstable_ContinuousEventPriority: 8,
  unstable_IdleEventPriority: 268435456,
  unstable_getCurrentEventPriority: () => 32,
};
