import {captureView} from './capture';
import {type CaptureModule} from './capture.types';
import {shareFile} from './share';

/** Draws a view into a file and offers it to other apps. A cancel or a failure stays silent. */
export async function shareView(...view: Parameters<CaptureModule['captureView']>): Promise<void> {
  const address = await captureView(...view);
  if (address) await shareFile(address);
}
