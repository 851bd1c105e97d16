/**
 * Gives findIcon the solid icons, the first set it searches.
 */
export const solid = iconText('@fortawesome/free-solid-svg-icons');
