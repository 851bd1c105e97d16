import {useEffect, useRef} from 'react';
import {View, type ViewStyle} from 'react-native';

import {afterNextFrame} from './afterNextFrame';
import {type BackstageProps} from './Backstage.types';

/** A surface of its own, which the browser keeps painted: to show it costs next to nothing. */
export function Backstage({isShown, style, children}: BackstageProps) {
  const view = useRef<View>(null);
  useEffect(() => {
    const element = view.current as unknown as HTMLElement;
    // What is merely transparent could be touched and get the focus. To change that costs as much as to paint it anew, so
    // that the frame that shows or hides it comes first.
    return afterNextFrame(() => {
      element.inert = !isShown;
    });
  }, [isShown]);
  return (
    <View ref={view} aria-hidden={!isShown} style={[style, surface, !isShown && hidden]}>
      {children}
    </View>
  );
}

const surface = {willChange: 'opacity'} as unknown as ViewStyle;
const hidden: ViewStyle = {opacity: 0};
