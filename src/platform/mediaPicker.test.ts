/*
 * Runs the Android picker against a faked camera and faked image tools, and checks what it gives
 * back and what it leaves in the caches. The faked drawing answers with 30 by 40 at an address of
 * its own, while the camera's asset is 4 by 3, so a result shows which of the two it came from.
 * Each test sets the camera's answer before it calls `pickMedia`.
 */
import {launchCameraAsync} from 'expo-image-picker';

import {files} from './files';
import {type MediaPickerModule} from './mediaPicker.types';

jest.mock('expo-image-picker', () => ({launchCameraAsync: jest.fn()}));
jest.mock('expo-image-manipulator', () => {
  const saveAsync = async () => ({uri: 'file:///anew.jpg', width: 30, height: 40});
  const renderAsync = async () => ({saveAsync, release: () => undefined});
  return {ImageManipulator: {manipulate: () => ({renderAsync})}, SaveFormat: {}};
});
jest.mock('./pickedFiles', () => ({keepPickedFile: async (address: string) => address}));

/**
 * Loaded by its Android path, because the plain module only declares types and has nothing to run.
 */
const {pickMedia, takeLateMedia} = jest.requireActual<MediaPickerModule>('./mediaPicker.android');

it.each([
  ['the place out of a photo', 'image/jpeg', undefined, {path: 'file:///anew.jpg', width: 30, height: 40}],
  ['the place out of a cut photo', 'image/heic', 'free', {path: 'file:///anew.jpg', mime: 'image/jpeg'}],
  ['a moving picture as it is', 'image/gif', undefined, {path: 'file:///taken', mime: 'image/gif', width: 4}],
] as const)('leaves %s', async (_case, mimeType, crop, expected) => {
  const asset = {uri: 'file:///taken', width: 4, height: 3, type: 'image' as const, mimeType};
  jest.mocked(launchCameraAsync).mockResolvedValue({canceled: false, assets: [asset]});
  expect(await pickMedia({source: 'camera', mediaType: 'photo', crop})).toMatchObject(expected);
});

it.each([
  ['a cut photo', {type: 'image' as const, mimeType: 'image/png'}],
  ['a video that is too long', {type: 'video' as const, duration: 9000}],
])('leaves no copies of %s in the caches', async (_case, kind) => {
  const copies = `${files.cachesPath}/ImagePicker`;
  await files.makeFolder(copies);
  // A second file beside the asset: the folder must end up empty, so removing only the address
  // that the camera named would fail here.
  await files.writeText(`${copies}/before-the-cut`, '');
  await files.writeText(`${copies}/taken`, '');
  const asset = {uri: `file://${copies}/taken`, width: 4, height: 3, ...kind};
  jest.mocked(launchCameraAsync).mockResolvedValue({canceled: false, assets: [asset]});
  await pickMedia({source: 'camera', mediaType: 'any', duration: 5000});
  expect(await files.list(copies)).toEqual([]);
});

it('leaves the photo to the one who still waits for it', async () => {
  const copy = `${files.cachesPath}/ImagePicker/taken`;
  let found: unknown;
  jest.mocked(launchCameraAsync).mockImplementation(async () => {
    await files.writeText(copy, 'photo');
    // Asked while `pickMedia` still waits for the camera. The file is looked up after
    // `takeLateMedia`, so a call that took or removed it would show.
    found = [await takeLateMedia(), await files.exists(copy)];
    return {canceled: true, assets: null};
  });
  await pickMedia({source: 'camera', mediaType: 'photo', place: 'profile'});
  expect(found).toEqual([undefined, true]);
});
