import {createContext} from 'react';
import {Dimensions} from 'react-native';

import {colorWithOpacity, SKColors} from './SKColors';

type ThemeRecord = {
  isDarkMode: boolean;
  /** The event's brand colour as its record holds it. */
  color: string;
  landscape: boolean;
};

const {width, height} = Dimensions.get('window');

/** A new value redraws every component that subscribes; the colours themselves are read from `SKColors`. */
export const ThemeContext = createContext<ThemeRecord>({
  isDarkMode: false,
  color: colorWithOpacity(SKColors.theme),
  landscape: width > height,
});
