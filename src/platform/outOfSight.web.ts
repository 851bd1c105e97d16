import {type OutOfSight} from './outOfSight.types';

// In a browser what is merely transparent could still get the focus.
export const outOfSight = {contentVisibility: 'hidden', zIndex: -1} as OutOfSight;
