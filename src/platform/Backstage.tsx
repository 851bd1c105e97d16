import {View} from 'react-native';

import {type BackstageProps} from './Backstage.types';

export const Backstage = ({isShown, style, children}: BackstageProps) => (
  <View aria-hidden={!isShown} style={[style, !isShown && hidden]}>
    {children}
  </View>
);

const hidden = {opacity: 0, pointerEvents: 'none', zIndex: -1} as const;
