/*
 * Follows a document row from the first touch to the opened file, in a real page with navigation
 * and toasts replaced by spies. Each request stays open until the test answers it, which lets a
 * test change the row or the focus in between. The tests share one root and the stored files, so
 * their order matters: the second relies on the document that the first has loaded.
 */
import {NavigationContext} from '@react-navigation/native';
import {act} from 'react';
import {createRoot, type Root} from 'react-dom/client';

import {SERVER_URLS} from '@/core/constants/appConstants';
import {NavigationUtil} from '@/core/navigation/NavigationUtil';
import {SKToastMsg} from '@/core/ui/SKToastMsg';
import {preparePlatform} from '@/platform/prepare';
import {SessionFileCell} from './SessionFileCell';

const [SLIDES, MAP] = ['morvella/1/documents/slides_9f.pdf', 'morvella/1/documents/map_4c.pdf'];
const openFile = jest.spyOn(NavigationUtil, 'openFile').mockResolvedValue();
const showToast = jest.spyOn(SKToastMsg, 'showToast').mockImplementation();
let root: Root;
let page: HTMLElement;
/**
 * Settles the latest request only, as each call of `fetch` puts its own resolver here.
 */
let answers: (status: number) => void;

const show = (filename: string, isFocused = true) => {
  // The listener never fires, so a test changes the focus by rendering again with another value.
  const screen = {isFocused: () => isFocused, addListener: () => () => undefined} as never;
  return act(async () =>
    root.render(
      <NavigationContext value={screen}>
        <SessionFileCell filename={filename} />
      </NavigationContext>,
    ),
  );
};
const tap = () => act(async () => page.querySelector<HTMLElement>('[role=button]')?.click());
const answer = (status: number) => act(async () => answers(status));

beforeAll(async () => {
  Object.assign(globalThis, {IS_REACT_ACT_ENVIRONMENT: true});
  SERVER_URLS.file = 'https://files.test/';
  globalThis.fetch = jest.fn(
    () =>
      new Promise(resolve => {
        answers = status => resolve({status, blob: async () => new Blob(['%PDF'])} as Response);
      }),
  );
  await preparePlatform();
  page = document.body.appendChild(document.createElement('div'));
  root = createRoot(page);
});
// Clears the recorded calls but keeps the implementations, so the spies and the held requests go
// on working.
beforeEach(() => jest.clearAllMocks());

it('says when a document could not be loaded, and can be asked again', async () => {
  await show(SLIDES);
  await tap();
  await answer(404);
  expect(showToast).toHaveBeenCalledTimes(1);
  expect(openFile).not.toHaveBeenCalled();

  // The second of these touches meets a button that is disabled while loading. With the failed
  // attempt that makes two requests, not three.
  await tap();
  await tap();
  await answer(200);
  expect(fetch).toHaveBeenCalledTimes(2);
  expect(openFile.mock.calls).toEqual([[expect.stringMatching(/\d+\.pdf$/), 'slides.pdf']]);
});

it('opens a stored document without the network, and follows a row that gets another one', async () => {
  await show(SLIDES);
  await tap();
  expect(fetch).not.toHaveBeenCalled();
  expect(openFile).toHaveBeenCalledTimes(1);

  await show(MAP);
  await tap();
  expect(fetch).toHaveBeenCalledWith(`https://files.test/${MAP}`);
  await show(SLIDES);
  // This answers the request for the map after the row has gone back to the slides, so the map is
  // not opened and the count stays at the one from the first touch.
  await answer(200);
  expect(openFile).toHaveBeenCalledTimes(1);
});

it('opens no document over the screen that the user has gone on to meanwhile', async () => {
  await show('morvella/1/documents/tides_7a.pdf');
  await tap();
  // The focus goes while the request is still open, so the file arrives but nothing opens.
  await show('morvella/1/documents/tides_7a.pdf', false);
  await answer(200);
  expect(openFile).not.toHaveBeenCalled();
});
