import {type ReactNode, useEffect, useState} from 'react';
import {Animated} from 'react-native';

import {EventNames} from '@/core/events/EventNames';
import {Events} from '@/core/events/Events';
import {CommonStyles} from '@/core/theme/CommonStyles';
import {useSimpleAnimation} from '@/core/ui/useSimpleAnimation';

const RUN = 500;

/** Turns the screens over like a page, which hides the change to another one. */
export function FlipView({children}: {children: ReactNode}) {
  const {animateNow, interpolate} = useSimpleAnimation(false, RUN);
  const [turns, setTurns] = useState(0);

  useEffect(
    () =>
      Events.subscribe(EventNames.DoFlipAnimation, 'App', () => {
        setTurns(count => count + 1);
        animateNow(1, RUN, false, () => setTurns(count => count - 1));
      }),
    [animateNow],
  );

  // A view at rest has no transform: it would cost a layer of its own and blur the texts.
  const turning = turns > 0 && {
    backfaceVisibility: 'hidden' as const,
    transform: [
      {perspective: 1000},
      {rotateY: interpolate(['0deg', '100deg', '0deg'], [0, 0.5, 1])},
      {scale: interpolate([1, 0.7, 1], [0, 0.5, 1])},
    ],
  };
  return <Animated.View style={[CommonStyles.flexOne, CommonStyles.hideOverflow, turning]}>{children}</Animated.View>;
}
