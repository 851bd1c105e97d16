export const PIP_SIZE = {width: 200, height: 112};

/** Above the lower edge: the lowest place at which the floating player rests, and that below which it closes. */
const LOWEST = 200;
const CLOSING = 100;

/** Where the floating player goes when it is let go with its top left corner at `x` and `y`. */
export function dropPlace(x: number, y: number, window: {width: number; height: number}) {
  'worklet';
  const isLow = y > window.height - LOWEST;
  const isClosing = y > window.height - CLOSING;
  return {
    x: Math.max(0, Math.min(x, window.width - PIP_SIZE.width)),
    y: isClosing ? window.height : isLow ? window.height - LOWEST : Math.max(0, y),
    isClosing,
  };
}
