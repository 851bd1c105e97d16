import {Asset} from 'expo-asset';

const arabic = 'U+0600-06FF, U+0750-077F, U+08A0-08FF, U+FB50-FDFF, U+FE70-FEFF';

function addFont(family: string, file: number, unicodeRange?: string): FontFace {
  const face = new FontFace(family, `url("${Asset.fromModule(file).uri}")`, {unicodeRange});
  document.fonts.add(face);
  return face;
}

/** Makes the app's fonts known to the page; the phone carries them in its package. */
export async function loadAppFonts(): Promise<void> {
  if (typeof FontFace === 'undefined') return; // Tests draw no text.
  // The text face has no Arabic letters and a plain machine may have none either. The browser fetches
  // these files only when a text needs them.
  addFont('DMSans-Regular', require('@/assets/fonts/IBMPlexSansArabic-Regular.ttf'), arabic);
  addFont('DMSans-Medium', require('@/assets/fonts/IBMPlexSansArabic-Medium.ttf'), arabic);
  addFont('DMSans-Bold', require('@/assets/fonts/IBMPlexSansArabic-Bold.ttf'), arabic);
  const faces = [
    addFont('DMSans-Regular', require('@/assets/fonts/DMSans-Regular.ttf')),
    addFont('DMSans-Medium', require('@/assets/fonts/DMSans-Medium.ttf')),
    addFont('DMSans-Bold', require('@/assets/fonts/DMSans-Bold.ttf')),
    addFont('BebasNeue-Regular', require('@/assets/fonts/BebasNeue-Regular.ttf')),
    addFont('icomoon', require('@/assets/fonts/icomoon.ttf')),
  ];
  await Promise.all(faces.map(face => face.load())).catch(error => console.warn('A font could not be loaded', error));
}
