/*
 * Runs `showImagePicker` against a mocked picker and a mocked permission, but with the real
 * overlay container, so that its choices appear as buttons that can be pressed. The tests check
 * what reaches `pickMedia` and what comes back to the caller.
 */
import {act} from 'react';

import {english} from '@/core/language/english';
import {pickMedia} from '@/platform/mediaPicker';
import {requestPermission} from '@/platform/permissions';
import {ScreenOverlayContainer} from '@/ui/overlay/ScreenOverlayContainer';
import {draw} from '@/ui/testing/draw';
import {showImagePicker} from './showImagePicker';

jest.mock('@/platform/mediaPicker', () => ({pickMedia: jest.fn()}));
jest.mock('@/platform/permissions', () => ({requestPermission: jest.fn(async () => 'granted')}));

/**
 * Width and height differ, so that the listener's order, height before width, shows up as 200,
 * 300.
 */
const picked = {path: 'file:///picked/a.jpg', mime: 'image/jpeg', width: 300, height: 200};
const pick = jest.mocked(pickMedia).mockResolvedValue(picked);
let container: HTMLElement;

beforeAll(() => {
  container = draw(<ScreenOverlayContainer />);
});
// Clears the recorded calls but keeps the resolved value, so `calls[0]` is the first call of the
// current test.
beforeEach(() => pick.mockClear());

// A crop with only a width of 300 gets the height 1920 by default; for a video both `crop` and
// `croping` are ignored.
it.each([
  ['a missing height', {mediaType: 'photo', crop: {width: 300}}, {width: 300, height: 1920}],
  ['free cropping', {mediaType: 'any', croping: true}, 'free'],
  ['a video, which is never cropped', {mediaType: 'video', crop: {width: 300}, croping: true}, undefined],
] as const)('asks for the right crop with %s', async (_case, request, crop) => {
  const onSelect = jest.fn();
  expect(await showImagePicker({...request, pickerType: 'gallery', onSelect})).toBe(picked);
  expect(pick.mock.calls[0][0]).toMatchObject({source: 'gallery', crop});
  expect(onSelect.mock.calls).toEqual([[picked.path, picked.mime, 200, 300]]);
});

const press = (key: 'kOpenCamera' | 'kVideo') =>
  [...container.querySelectorAll<HTMLElement>('[role=button]')]
    .find(({textContent}) => textContent === english.dynamic[key])
    ?.click();
const leave = (how: 'button' | 'key') => () =>
  how === 'key' ? window.dispatchEvent(new KeyboardEvent('keydown', {key: 'Escape'})) : press('kOpenCamera');

it.each([
  ['the chosen source', 'button', picked, 'camera'],
  ['nothing when the choice is left', 'key', undefined, undefined],
] as const)('gives %s', async (_case, how, expected, source) => {
  let result: Promise<unknown> = Promise.resolve();
  // The promise is kept and not awaited here: it settles only after a choice, so waiting for it
  // now would hang.
  await act(async () => {
    result = showImagePicker({mediaType: 'photo', pickerType: 'both'});
  });
  await act(async () => void leave(how)());
  expect(await act(() => result)).toBe(expected);
  // Leaving by Escape never reaches `pickMedia`, hence the optional access to a call that isn't
  // there.
  expect(pick.mock.calls[0]?.[0].source).toBe(source);
});

it('opens nothing without the permission', async () => {
  // Holds for one call only; later requests are granted again.
  jest.mocked(requestPermission).mockResolvedValueOnce('unavailable');
  expect(await showImagePicker({mediaType: 'photo', pickerType: 'camera'})).toBeUndefined();
  expect(pick).not.toHaveBeenCalled();
});

it('asks for a photo or a video before the camera, which takes one of them', async () => {
  let result: Promise<unknown> = Promise.resolve();
  await act(async () => {
    result = showImagePicker({mediaType: 'any', pickerType: 'camera'});
  });
  await act(async () => press('kVideo'));
  await act(() => result);
  expect(pick.mock.calls[0][0]).toMatchObject({source: 'camera', mediaType: 'video'});
});
