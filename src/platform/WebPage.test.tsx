/*
 * Renders one source after another into the same root and reads the attributes of the iframe that
 * results: foreign content may get scripts, but not the origin of the app.
 */
import {act} from 'react';
import {createRoot} from 'react-dom/client';

import {WebPage} from './WebPage';
import {type WebPageSource} from './WebPage.types';

// React warns at updates inside act unless this flag is set.
Object.assign(globalThis, {IS_REACT_ACT_ENVIRONMENT: true});

const player = '<iframe src="//player.example.org/7" onload="steal()"></iframe><script>steal()</script>';

it('never lets foreign content share the app’s origin, whatever the frame showed before', async () => {
  const root = createRoot(document.body.appendChild(document.createElement('div')));
  const show = async (source: WebPageSource, allowsScripts = true) => {
    await act(async () => root.render(<WebPage source={source} allowsScripts={allowsScripts} />));
    return document.querySelector('iframe')!;
  };
  const own = await show({html: '<p>Map</p>', isOwn: true});
  expect(own.getAttribute('sandbox')).toBeNull();

  const foreign = await show({html: '<p>Rules</p>'});
  // A changed sandbox counts only from the frame's next navigation, so foreign content has to get
  // an element of its own.
  expect(foreign).not.toBe(own);
  expect(foreign.getAttribute('sandbox')).toContain('allow-scripts');
  expect(foreign.getAttribute('sandbox')).not.toContain('allow-same-origin');
  expect((await show({html: '<p>Rules</p>'}, false)).getAttribute('sandbox')).not.toContain('allow-scripts');
  expect((await show({uri: 'file:///app/documents/page.html'})).getAttribute('sandbox')).toContain('allow-scripts');

  const embedded = await show({embedCode: player});
  expect([embedded.getAttribute('src'), embedded.srcdoc]).toEqual(['https://player.example.org/7', '']);
  expect((await show({embedCode: '<script>steal()</script>'})).getAttribute('sandbox')).toContain('allow-scripts');
});
