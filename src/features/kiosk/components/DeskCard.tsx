import {type ReactNode} from 'react';
import {StyleSheet} from 'react-native';

import {CommonStyles} from '@/core/theme/CommonStyles';
import {SKMargin} from '@/core/theme/sizes';
import {BackgroundColor} from '@/core/theme/SKColors';
import {Appearing} from '@/core/ui/Appearing';

/** What the desk shows to the person who stands there, over the camera. */
export function DeskCard({children}: {children: ReactNode}) {
  return (
    <Appearing style={[CommonStyles.shadow, CommonStyles.alignCenter, styles.card, BackgroundColor()]}>
      {children}
    </Appearing>
  );
}

const styles = StyleSheet.create({
  card: {
    position: 'absolute',
    bottom: SKMargin.m16,
    alignSelf: 'center',
    maxWidth: '96%',
    gap: SKMargin.m12,
    padding: SKMargin.m16,
    borderRadius: 20,
  },
});
