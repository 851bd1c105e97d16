import {type ReactNode} from 'react';
import {type StyleProp, View, type ViewStyle} from 'react-native';

import {CommonStyles} from '@/core/theme/CommonStyles';
import {BackgroundColor} from '@/core/theme/SKColors';
import {ExhibitorSection} from './ExhibitorSection';

type SectionCardProps = {title?: string; children: ReactNode; style?: StyleProp<ViewStyle>};

/** A section of a page under its title, if it has one. The style is that of the card. */
export function SectionCard({title, children, style}: SectionCardProps) {
  return (
    <>
      {title ? <ExhibitorSection title={title} /> : null}
      <View
        style={[
          CommonStyles.hideOverflow,
          CommonStyles.borderRadiusStandard,
          CommonStyles.paddingStandard,
          BackgroundColor(),
          style,
        ]}
      >
        {children}
      </View>
    </>
  );
}
