/**
 * Gives findIcon the regular icons, searched after the solid ones.
 */
export const regular = iconText('@fortawesome/free-regular-svg-icons');
