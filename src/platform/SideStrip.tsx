import {ScrollView} from 'react-native';

import {type SideStripProps} from './SideStrip.types';

export const SideStrip = ({style, children}: SideStripProps) => (
  <ScrollView
    horizontal
    nestedScrollEnabled
    // With "handled" it would take the touch that is meant for the card, and only hide the keyboard.
    keyboardShouldPersistTaps="always"
    showsHorizontalScrollIndicator={false}
    contentContainerStyle={style}
  >
    {children}
  </ScrollView>
);
