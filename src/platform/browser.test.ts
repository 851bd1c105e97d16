/*
 * Tests the browser's side of storage, links and opening addresses. Links reach the app in two
 * ways, by a message posted to the window and by openAddress, and both end at the listeners of
 * onLink.
 */
import {onLink} from './deepLinks';
import {onDemoAction} from './demoControls.web';
import {keyValueStore} from './keyValueStore';
import {openAddress} from './openAddress';

it('goes on with the newest value when the browser has no room for it', () => {
  expect(keyValueStore.set('state', 'old')).toBe(true);
  // Stands for a full storage: set then answers false, yet get must give the new value and not the
  // saved 'old'.
  const full = jest.spyOn(Storage.prototype, 'setItem').mockImplementation(() => {
    throw new DOMException('', 'QuotaExceededError');
  });
  expect(keyValueStore.set('state', 'new')).toBe(false);
  expect(keyValueStore.get('state')).toBe('new');
  full.mockRestore();
  // Removing must also drop the value that was never saved.
  keyValueStore.remove('state');
  expect(keyValueStore.get('state')).toBeUndefined();
});

it('keeps a link that comes before the app listens', async () => {
  const data = {type: 'morvella-device', action: 'link', value: 'harbour://demo/open/2417/message'};
  window.dispatchEvent(new MessageEvent('message', {origin: window.location.origin, data}));
  // Lets waiting promise callbacks run, so the link has arrived before anyone listens.
  await Promise.resolve();
  const followed = jest.fn();
  const stop = onLink(followed);
  await Promise.resolve();
  expect(followed.mock.calls).toEqual([[{url: data.value}]]);
  stop();
});

it('is steered only by pages of its own address', () => {
  const opened = jest.fn();
  // The sender's origin is also the value sent, so the calls show which message got through.
  onDemoAction('link', opened);
  const post = (origin: string) =>
    window.dispatchEvent(
      new MessageEvent('message', {origin, data: {type: 'morvella-device', action: 'link', value: origin}}),
    );
  post('https://other.test');
  post(window.location.origin);
  expect(opened.mock.calls).toEqual([[window.location.origin]]);
});

it('follows the app’s own links within the app', async () => {
  const followed = jest.fn();
  const stop = onLink(followed);
  expect(await openAddress('harbour://demo/open/2417/schedule-2001')).toBe(true);
  expect(followed).toHaveBeenCalledWith({url: 'harbour://demo/open/2417/schedule-2001'});
  stop();
});

// Web, mail and market addresses open. Script addresses must fail also with a leading space or
// capitals, and so must files, intents, schemes of other apps and an address without a scheme.
it.each([
  ['https://example.org', true],
  ['mailto:ana@demo.test', true],
  ['market://details?id=com.morvella.events', true],
  ['javascript:steal()', false],
  [' JavaScript:steal()', false],
  ['data:text/html,<script>steal()</script>', false],
  ['file:///app/documents/a.html', false],
  ['intent://scan/#Intent;package=org.example;end', false],
  ['otherapp://pay?to=me', false],
  ['example.org', false],
])('opens the address %s: %s', async (address, isOpened) => {
  // An address is opened by clicking a link element; the mock counts these clicks and keeps the
  // test from leaving its page.
  const followed = jest.spyOn(HTMLAnchorElement.prototype, 'click').mockImplementation();
  expect(await openAddress(address)).toBe(isOpened);
  expect(followed).toHaveBeenCalledTimes(isOpened ? 1 : 0);
  followed.mockRestore();
});
