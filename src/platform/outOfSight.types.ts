import {type ViewStyle} from 'react-native';

/** Hides a view that keeps its size, so that it shows at once when it is wanted. */
export type OutOfSight = ViewStyle;
