import {type ViewStyle} from 'react-native';

/** For a view whose transform changes at every frame: a phone needs no hint. */
export const movingOften: ViewStyle = {};
