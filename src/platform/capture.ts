/*
 * The picture is drawn into a temporary file and then moved to its name in the caches folder. A
 * failure of either step gives a warning and undefined, not a rejection.
 */
import {captureRef} from 'react-native-view-shot';

import {type CaptureModule} from './capture.types';
import {files} from './files';

export const captureView: CaptureModule['captureView'] = async (view, {size, format, name}) => {
  try {
    const drawn = await captureRef(view, {
      format,
      quality: 0.95,
      result: 'tmpfile',
      ...size,
    });
    const path = `${files.cachesPath}/${name}.${format}`;
    await files.move(drawn, path);
    return `file://${path}`;
  } catch (error) {
    console.warn('The view could not be drawn into a file', error);
    return undefined;
  }
};
