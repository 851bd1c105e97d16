/*
 * Draws the page element onto a canvas, encodes it and puts it into fileStore under a caches path,
 * so callers get the same kind of address as on a phone. A missing element, a failed encoding or
 * an error gives undefined.
 */
import {type CaptureModule} from './capture.types';
import {files} from './files';
import {fileStore} from './fileStore';

/**
 * Stretches to exactly this width and height, without keeping the proportions.
 */
function scaled(drawn: HTMLCanvasElement, {width, height}: {width: number; height: number}): HTMLCanvasElement {
  const canvas = document.createElement('canvas');
  canvas.width = width;
  canvas.height = height;
  canvas.getContext('2d')?.drawImage(drawn, 0, 0, width, height);
  return canvas;
}

export const captureView: CaptureModule['captureView'] = async (view, {size, format, name}) => {
  const element = view.current as unknown as HTMLElement | null;
  if (!element) return undefined;
  try {
    const {domToCanvas} = await import('modern-screenshot');
    // Text drawn before the fonts are loaded would appear in a substitute font.
    await document.fonts.ready;
    // Only the width sets the scale: 1080 asked of an element 360 wide gives 3.
    const scale = size ? size.width / element.offsetWidth : window.devicePixelRatio;
    // JPEG has no transparency, so it gets a white ground.
    const drawn = await domToCanvas(element, {scale, backgroundColor: format === 'jpg' ? '#fff' : null});
    // The drawing can miss the asked size by a pixel.
    const canvas = size ? scaled(drawn, size) : drawn;
    const type = format === 'jpg' ? 'image/jpeg' : 'image/png';
    const picture = await new Promise<Blob | null>(resolve => canvas.toBlob(resolve, type, 0.95));
    if (!picture) return undefined;
    const path = `${files.cachesPath}/${name}.${format}`;
    fileStore.write(path, picture);
    return `file://${path}`;
  } catch (error) {
    console.warn('The view could not be drawn into a file', error);
    return undefined;
  }
};
