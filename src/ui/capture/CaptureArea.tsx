import {type ReactNode, type Ref, useImperativeHandle, useRef, useState} from 'react';
import {type StyleProp, View, type ViewStyle} from 'react-native';

import {captureView} from '@/platform/capture';
import {type CaptureOptions} from '@/platform/capture.types';
import {PictureWait, PictureWaitContext} from '@/platform/PictureWait';
import {shareFile} from '@/platform/share';

export type CaptureAreaRef = {
  /**
   * Draws the area into a file and gives its address, or nothing. All pictures are there by then; one that takes
   * longer than the limit is left out.
   */
  capture: (options: CaptureOptions, limitMs?: number) => Promise<string | undefined>;
  /** Offers the drawing to other apps. A cancel or a failure stays silent. */
  share: (options: CaptureOptions) => Promise<void>;
};

type CaptureAreaProps = {
  style?: StyleProp<ViewStyle>;
  testID?: string;
  ref?: Ref<CaptureAreaRef>;
  children?: ReactNode;
};

/** What the user sees here can be saved and shared as a picture. */
export function CaptureArea({style, testID, ref, children}: CaptureAreaProps) {
  const view = useRef<View>(null);
  const [pictures] = useState(() => new PictureWait());

  useImperativeHandle(ref, () => {
    const capture: CaptureAreaRef['capture'] = async (options, limitMs) => {
      await pictures.untilComplete(limitMs);
      return captureView(view, options);
    };
    return {
      capture,
      share: async options => {
        const address = await capture(options);
        if (address) await shareFile(address);
      },
    };
  }, [pictures]);

  return (
    <View ref={view} collapsable={false} renderToHardwareTextureAndroid={false} testID={testID} style={style}>
      <PictureWaitContext value={pictures}>{children}</PictureWaitContext>
    </View>
  );
}
