import {StyleSheet} from 'react-native';

import {SKMargin} from '@/core/theme/sizes';

/** The lines on a speaker's photo, which is dark in every appearance. */
const LINE = 'rgba(255, 255, 255, 0.4)';

export const speakerStyles = StyleSheet.create({
  divider: {borderTopWidth: 1, borderColor: LINE, paddingVertical: SKMargin.m16, gap: SKMargin.m8},
  designation: {
    borderWidth: 1,
    borderColor: '#fff',
    borderRadius: 4,
    paddingHorizontal: SKMargin.m8,
    paddingVertical: SKMargin.m4,
  },
});
