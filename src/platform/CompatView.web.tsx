import {type Ref} from 'react';
import {Animated, View, type ViewProps, type ViewStyle} from 'react-native';

/**
 * Takes the place of the part of that name in the package of the long lists, whose rows stand in the page in the order
 * in which they were last used: keys and screen readers go through them as they are seen.
 */
export function CompatView({index, style, ...props}: ViewProps & {index?: number; ref?: Ref<View>}) {
  const order = index === undefined ? {readingFlow: 'source-order'} : {readingOrder: `${index}`};
  return <View {...props} style={[style, order as ViewStyle]} />;
}

export const CompatAnimatedView = Animated.View;
