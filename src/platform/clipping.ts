import {type ViewStyle} from 'react-native';

/** Cuts off what a view holds beyond its edges. */
export const clipped: ViewStyle['overflow'] = 'hidden';
