import {useRepeatedMotion} from '@/platform/animation';

const beat = [
  {scaleX: 1, scaleY: 1},
  {scaleX: 1.1, scaleY: 1.1},
  {scaleX: 1, scaleY: 1},
];

/** One beat as the picture appears. */
export const usePulse = (duration: number) => useRepeatedMotion(beat, duration, 0, 1);
