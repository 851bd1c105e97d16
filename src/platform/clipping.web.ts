import {type ViewStyle} from 'react-native';

/** A view that is only "hidden" still scrolls when the browser brings something in it into sight, and stays so. */
export const clipped = 'clip' as ViewStyle['overflow'];
