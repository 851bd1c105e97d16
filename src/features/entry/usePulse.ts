import {useSimpleAnimation} from '@/core/ui/useSimpleAnimation';

/** One beat as the picture appears. `late` holds back what only a slow network should bring into sight. */
export function usePulse(duration: number) {
  const {interpolate} = useSimpleAnimation(true, duration);
  return {
    pulse: {transform: [{scale: interpolate([1, 1.1, 1], [0, 0.5, 1])}]},
    late: {opacity: interpolate([0, 0, 1], [0, 0.6, 1])},
  };
}
