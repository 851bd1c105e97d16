import {webcrypto} from 'node:crypto';
import {TextDecoder, TextEncoder} from 'node:util';

// Tests run what ships: a development build also writes every request into the log.
Object.assign(globalThis, {__DEV__: false});

// The page that tests run in lacks a few things that every real browser has.
Object.assign(globalThis, {TextDecoder, TextEncoder});
Object.assign(globalThis, {matchMedia: (media: string) => Object.assign(new EventTarget(), {media, matches: false})});
Object.defineProperty(globalThis, 'crypto', {value: webcrypto, configurable: true});

function read<Result>(blob: Blob, how: 'readAsArrayBuffer' | 'readAsText') {
  return new Promise<Result>((resolve, reject) => {
    const reader = new FileReader();
    reader.onload = () => resolve(reader.result as Result);
    reader.onerror = () => reject(reader.error);
    reader[how](blob);
  });
}
Blob.prototype.arrayBuffer = function arrayBuffer() {
  return read<ArrayBuffer>(this, 'readAsArrayBuffer');
};
Blob.prototype.text = function text() {
  return read<string>(this, 'readAsText');
};

let lastObject = 0;
URL.createObjectURL = () => `blob:test/${++lastObject}`;
URL.revokeObjectURL = () => undefined;

// Long lists draw as many rows as fit, and in this page nothing has a size.
jest.mock('react-native', () => jest.requireActual<object>('react-native-web'));
jest.mock('@shopify/flash-list/dist/recyclerview/utils/measureLayout', () => ({
  ...jest.requireActual<object>('@shopify/flash-list/dist/recyclerview/utils/measureLayout'),
  measureParentSize: () => ({x: 0, y: 0, width: 390, height: 800}),
  measureFirstChildLayout: () => ({x: 0, y: 0, width: 390, height: 800}),
  measureItemLayout: () => ({x: 0, y: 0, width: 390, height: 50}),
}));
globalThis.ResizeObserver ??= class {
  observe() {}
  unobserve() {}
  disconnect() {}
};
