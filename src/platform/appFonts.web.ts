import {Asset} from 'expo-asset';

import {addFontRule} from './fontRule';
import {isRTL} from './layoutDirection';

const arabic = 'U+0600-06FF, U+0750-077F, U+08A0-08FF, U+FB50-FDFF, U+FE70-FEFF';
const addFont = (family: string, file: number, range?: string) =>
  addFontRule(family, Asset.fromModule(file).uri, range);

/** Makes the app's fonts known to the page; the phone carries them in its package. */
export async function loadAppFonts(): Promise<void> {
  if (typeof FontFace === 'undefined') return; // Tests draw no text.
  addFont('DMSans-Regular', require('@/assets/fonts/DMSans-Regular.ttf'));
  addFont('DMSans-Medium', require('@/assets/fonts/DMSans-Medium.ttf'));
  addFont('DMSans-Bold', require('@/assets/fonts/DMSans-Bold.ttf'));
  addFont('BebasNeue-Regular', require('@/assets/fonts/BebasNeue-Regular.ttf'));
  addFont('icomoon', require('@/assets/fonts/icomoon.ttf'));
  // The text face has no Arabic letters and a plain machine may have none either. The browser fetches
  // these files only when a text needs them.
  addFont('DMSans-Regular', require('@/assets/fonts/IBMPlexSansArabic-Regular.ttf'), arabic);
  addFont('DMSans-Medium', require('@/assets/fonts/IBMPlexSansArabic-Medium.ttf'), arabic);
  addFont('DMSans-Bold', require('@/assets/fonts/IBMPlexSansArabic-Bold.ttf'), arabic);
  // Arabic texts would otherwise show in another face first, and then jump.
  const letters = isRTL() ? 'a\u0627' : 'a';
  const families = ['DMSans-Regular', 'DMSans-Medium', 'DMSans-Bold', 'BebasNeue-Regular', 'icomoon'];
  await Promise.all(families.map(family => document.fonts.load(`16px "${family}"`, letters))).catch(error =>
    console.warn('A font could not be loaded', error),
  );
}
