import {launchCameraAsync} from 'expo-image-picker';

import {type MediaPickerModule} from './mediaPicker.types';

jest.mock('expo-image-picker', () => ({launchCameraAsync: jest.fn()}));
jest.mock('expo-image-manipulator', () => {
  const saveAsync = async () => ({uri: 'file:///anew.jpg', width: 30, height: 40});
  const renderAsync = async () => ({saveAsync, release: () => undefined});
  return {ImageManipulator: {manipulate: () => ({renderAsync})}, SaveFormat: {}};
});
jest.mock('./pickedFiles', () => ({keepPickedFile: async (address: string) => address}));

const {pickMedia} = jest.requireActual<MediaPickerModule>('./mediaPicker.android');

it.each([
  ['the place out of a photo', 'image/jpeg', undefined, {path: 'file:///anew.jpg', width: 30, height: 40}],
  ['the place out of a cut photo', 'image/heic', 'free', {path: 'file:///anew.jpg', mime: 'image/jpeg'}],
  ['a moving picture as it is', 'image/gif', undefined, {path: 'file:///taken', mime: 'image/gif', width: 4}],
] as const)('leaves %s', async (_case, mimeType, crop, expected) => {
  const asset = {uri: 'file:///taken', width: 4, height: 3, type: 'image' as const, mimeType};
  jest.mocked(launchCameraAsync).mockResolvedValue({canceled: false, assets: [asset]});
  expect(await pickMedia({source: 'camera', mediaType: 'photo', crop})).toMatchObject(expected);
});
