import {useSimpleAnimation} from '@/core/ui/useSimpleAnimation';

/** One beat as the picture appears. */
export function usePulse(duration: number) {
  const {interpolate} = useSimpleAnimation(true, duration);
  return {transform: [{scale: interpolate([1, 1.1, 1], [0, 0.5, 1])}]};
}
