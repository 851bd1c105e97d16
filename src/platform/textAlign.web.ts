import {type TextStyle} from 'react-native';

import {type TextAlignModule} from './textAlign.types';

const browserNames: Record<string, string | undefined> = {auto: 'start', left: 'start', right: 'end'};

export const textAlignment: TextAlignModule['textAlignment'] = align =>
  (browserNames[align ?? 'auto'] ?? align) as TextStyle['textAlign'];
