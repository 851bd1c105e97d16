import {useEffect, useState} from 'react';

import {colorWithOpacity, SKColors} from '@/core/theme/SKColors';
import {readAssetBase64} from '@/platform/files';

let fonts: Promise<string> | undefined;

/** A page can't see the fonts of the app, so it brings them along. */
async function loadFonts(): Promise<string> {
  const files = {
    400: require('@/assets/fonts/DMSans-Regular.ttf') as number,
    700: require('@/assets/fonts/DMSans-Bold.ttf') as number,
  };
  const faces = Object.entries(files).map(async ([weight, file]) => {
    const source = `url(data:font/ttf;base64,${await readAssetBase64(file)})`;
    return `@font-face{font-family:App;font-weight:${weight};src:${source}}`;
  });
  return (await Promise.all(faces)).join('');
}

/**
 * The letters and margins of a text in HTML, and the app's colours unless it has its own. Undefined until the fonts are
 * there.
 */
export function usePageLook(hasColours: boolean, isFlush: boolean): string | undefined {
  const [faces, setFaces] = useState<string>();
  useEffect(() => {
    fonts ??= loadFonts().catch(() => '');
    void fonts.then(setFaces);
  }, []);
  if (faces === undefined) return undefined;
  const colours = hasColours
    ? ''
    : `html{color:${colorWithOpacity(SKColors.grey500)}}` +
      `h1,h2,h3{color:${colorWithOpacity(SKColors.grey700)}}a{color:${colorWithOpacity(SKColors.theme)}}`;
  return (
    `<style>${faces}${colours}body{font:16px/1.5 App,sans-serif;max-width:600px;margin:0 auto;padding:${isFlush ? 0 : 16}px;` +
    'overflow-wrap:anywhere}h1,h2,h3{line-height:1.25}h1{font-size:24px}:first-child{margin-top:0}img,video{max-width:100%;height:auto}</style>'
  );
}
