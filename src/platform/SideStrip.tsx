import {ScrollView} from 'react-native';

import {type SideStripProps} from './SideStrip.types';

export const SideStrip = ({style, children}: SideStripProps) => (
  <ScrollView horizontal nestedScrollEnabled showsHorizontalScrollIndicator={false} contentContainerStyle={style}>
    {children}
  </ScrollView>
);
