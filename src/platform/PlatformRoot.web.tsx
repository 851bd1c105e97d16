import {type ReactNode} from 'react';
import {StyleSheet, View} from 'react-native';

import {isRTL} from './layoutDirection';

/** Drawn once around the whole app: styles such as "start" and "end" follow the direction given here. */
export function PlatformRoot({children}: {children: ReactNode}) {
  const direction = {dir: isRTL() ? 'rtl' : 'ltr'};
  return (
    <View {...direction} style={styles.root}>
      {children}
    </View>
  );
}

const styles = StyleSheet.create({root: {flex: 1}});
