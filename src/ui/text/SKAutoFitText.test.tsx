/*
 * Renders the text into a detached element and checks the one size that its search reports, with
 * an `offsetHeight` computed from the font size standing in for layout.
 */
import {act} from 'react';
import {createRoot} from 'react-dom/client';

import {SKAutoFitText, type SKAutoFitTextProps} from './SKAutoFitText';

// The page that tests run in lays nothing out: this text is ten times as high as its font.
beforeAll(() => {
  Object.assign(globalThis, {IS_REACT_ACT_ENVIRONMENT: true});
  Object.defineProperty(HTMLElement.prototype, 'offsetHeight', {
    get(this: HTMLElement) {
      return Math.round(10 * parseFloat(this.style.fontSize));
    },
  });
});

const box: SKAutoFitTextProps = {width: 100, height: 140, fontSize: 20, minimumFontScale: 0.1, children: 'Ana'};

// The first case halves between 2 and 20: 11 fits, 15.5 doesn't, 13.25 fits, 14.375 doesn't,
// 13.8125 fits (138), 14.09375 doesn't (141). The gap is then below 0.5, so the lower end wins.
it.each([
  ['shrinks until the text fits', {}, 13.8125],
  ['keeps a size that fits', {height: 200}, 20],
  ['keeps a size that fits a box of a broken size', {height: 199.6}, 20],
  ['shrinks nothing without a smallest size', {minimumFontScale: undefined}, 20],
])('%s, and tells when it has settled', (_case, change, size) => {
  const onSettled = jest.fn();
  const root = createRoot(document.createElement('div'));

  act(() => root.render(<SKAutoFitText {...box} {...change} onSettled={onSettled} />));

  expect(onSettled.mock.calls).toEqual([[size]]);
  act(() => root.unmount());
});
