import {View} from 'react-native';

import {type BackstageProps} from './Backstage.types';

/** Of its own also while it shows: the system would otherwise take all that it holds out and in again at each change. */
export const Backstage = ({isShown, style, children}: BackstageProps) => (
  <View collapsable={false} aria-hidden={!isShown} style={[style, !isShown && hidden]}>
    {children}
  </View>
);

const hidden = {opacity: 0, pointerEvents: 'none', zIndex: -1} as const;
