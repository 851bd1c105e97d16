import {type ReactNode} from 'react';
import {StyleSheet} from 'react-native';
import {GestureHandlerRootView} from 'react-native-gesture-handler';

import {HiddenPages} from './runPage';

/** Drawn once around the whole app: what the platform layer itself has to draw. */
export function PlatformRoot({children}: {children: ReactNode}) {
  return (
    <GestureHandlerRootView style={styles.root}>
      {children}
      <HiddenPages />
    </GestureHandlerRootView>
  );
}

const styles = StyleSheet.create({root: {flex: 1}});
