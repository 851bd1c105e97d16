/*
 * Passes texts to the phone's screen reader; an empty screen name is not spoken.
 */
import {AccessibilityInfo} from 'react-native';

import {type AnnounceModule} from './announce.types';

export const announce: AnnounceModule['announce'] = text => AccessibilityInfo.announceForAccessibility(text);

export const nameScreen: AnnounceModule['nameScreen'] = name => {
  if (name) announce(name);
};
