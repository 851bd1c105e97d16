import {type ReactNode, useEffect} from 'react';
import {StyleSheet} from 'react-native';

import {CommonStyles} from '@/core/theme/CommonStyles';
import {SKMargin} from '@/core/theme/sizes';
import {BackgroundColor} from '@/core/theme/SKColors';
import {Appearing} from '@/core/ui/Appearing';
import {announce} from '@/platform/announce';

/** What the desk shows to the person who stands there, over the camera, and says to those who don't see it. */
export function DeskCard({says, children}: {says: string; children: ReactNode}) {
  useEffect(() => announce(says), [says]);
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
