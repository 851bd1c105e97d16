import {type Ref} from 'react';
import {Animated, View, type ViewProps} from 'react-native';

/**
 * Takes the place of the part of that name in the package of the long lists. The system drops views that only arrange
 * others, and when it drops the one around the rows while the list appears, they lie over the list's header.
 */
export function CompatView(props: ViewProps & {ref?: Ref<View>}) {
  return <View collapsable={false} {...props} />;
}

export const CompatAnimatedView = Animated.View;
