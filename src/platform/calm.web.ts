/** Whether the user wants no motion beyond what is needed. */
export const wantsCalm = (): boolean => window.matchMedia('(prefers-reduced-motion: reduce)').matches;
