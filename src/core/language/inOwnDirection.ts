import {isRTL} from '@/platform/layoutDirection';

/** Lets a sentence of the app run as its language does, though it may begin with a name in other letters. */
export const inOwnDirection = (sentence: string): string => (isRTL() ? `\u200f${sentence}` : sentence);
