/**
 * Gives findIcon the brand icons, the last set it searches.
 */
export const brands = iconText('@fortawesome/free-brands-svg-icons');
