/*
 * Puts a white header and any children under a dividing line, with the border and spacing taken
 * from speakerStyles, so that sections built with it look alike.
 */
import {type ReactNode} from 'react';
import {View} from 'react-native';

import {SKFontSize} from '@/core/theme/sizes';
import {SKColors} from '@/core/theme/SKColors';
import {SKTextLabel} from '@/core/ui/SKTextLabel';
import {speakerStyles} from './speakerStyles';

/** A titled part of a speaker's page. */
export function SpeakerSection({title, children}: {title: string; children: ReactNode}) {
  return (
    <View style={speakerStyles.divider}>
      <SKTextLabel
        text={title}
        fontSize={SKFontSize.size18}
        color={SKColors.whiteNoChange}
        accessibilityRole="header"
      />
      {children}
    </View>
  );
}
