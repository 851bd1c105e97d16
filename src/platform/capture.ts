import {PixelRatio} from 'react-native';
import {captureRef} from 'react-native-view-shot';

import {type CaptureModule} from './capture.types';
import {files} from './files';

// The package takes sizes in points and cuts off what is left of a pixel; the half keeps the exact number.
const points = (pixels: number) => (pixels + 0.5) / PixelRatio.get();

export const captureView: CaptureModule['captureView'] = async (view, {size, format, name}) => {
  try {
    const drawn = await captureRef(view, {
      format,
      quality: 0.95,
      result: 'tmpfile',
      ...(size && {width: points(size.width), height: points(size.height)}),
    });
    const path = `${files.cachesPath}/${name}.${format}`;
    await files.move(drawn, path);
    return `file://${path}`;
  } catch (error) {
    console.warn('The view could not be drawn into a file', error);
    return undefined;
  }
};
