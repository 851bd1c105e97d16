/*
 * Checks the sound setting and the picture measuring against a mocked player and toolkit. The
 * store is the real one and isn't reset, so interaction sounds stay off after the first test.
 */
import {Image} from 'react-native';

import {playSound} from '@/platform/sound';
import {toggleInteractionSound} from '@/state/appSettings/appSettingsSlice';
import {store} from '@/state/store';
import {MRVCustomModule} from './MRVCustomModule';

// The test's page can't play.
jest.mock('@/platform/sound', () => ({playSound: jest.fn()}));

test('sounds follow the setting at once', () => {
  MRVCustomModule.playLikeSound();
  store.dispatch(toggleInteractionSound(false));
  MRVCustomModule.playLikeSound();
  MRVCustomModule.playBonusSound();
  // One call of three gets through: the setting must start on, and it's read at each call.
  expect(jest.mocked(playSound).mock.calls).toEqual([['like']]);
});

test('a missing picture has no size', async () => {
  // A blank is truthy, so `isHavingContent` has to stop it.
  expect(await MRVCustomModule.getImageSize(' ')).toEqual({width: 0, height: 0});
});

test('a picture is measured by the toolkit, which reads only the head of its file', async () => {
  jest.spyOn(Image, 'getSize').mockImplementation((_url, success) => success(40, 30));
  expect(await MRVCustomModule.getImageSize('http://x.org/plan.png')).toEqual({width: 40, height: 30});
});
