import {type ReactNode, useEffect} from 'react';
import {StyleSheet} from 'react-native';
import {GestureHandlerRootView} from 'react-native-gesture-handler';

import {restartApp} from './layoutDirection';
import {isPickerOpen, rescueMedia} from './mediaPicker';
import {HiddenPages} from './runPage';

/** Drawn once around the whole app: what the platform layer itself has to draw. */
export function PlatformRoot({children}: {children: ReactNode}) {
  useEffect(() => {
    // The system has put a new window in the place of the one that waits for the camera, which never answers then.
    if (isPickerOpen()) void rescueMedia().then(restartApp);
  }, []);
  return (
    <GestureHandlerRootView style={styles.root}>
      {children}
      <HiddenPages />
    </GestureHandlerRootView>
  );
}

const styles = StyleSheet.create({root: {flex: 1}});
