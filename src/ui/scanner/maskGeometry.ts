type MaskGeometry = {
  /** Width of the bands at the sides. */
  side: number;
  /** Height of the bands above and below. */
  top: number;
  /** Height of the clear window, which the scan line runs through. */
  window: number;
};

/** Leaves a square of three quarters of the shorter side clear, in the middle. */
export function maskGeometry(width: number, height: number): MaskGeometry {
  const difference = height - width;
  if (difference >= 0) {
    const side = width / 8;
    return {side, top: Math.ceil(side + difference / 2), window: width - 2 * side};
  }
  const top = height / 8;
  return {side: top - difference / 2, top, window: height - 2 * top};
}
