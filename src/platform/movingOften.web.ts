import {type ViewStyle} from 'react-native';

/** The browser keeps such a view as a picture of its own, and moves that instead of drawing all of it anew. */
export const movingOften = {willChange: 'transform'} as ViewStyle;
