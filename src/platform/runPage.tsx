/*
 * Runs HTML pages in invisible WebViews and hands back the first message each one posts. A call to
 * `runPage` adds an entry to the module's `runs` list, which `HiddenPages` subscribes to and
 * draws; the WebView then settles the promise held in its entry. Without a mounted `HiddenPages`
 * nothing loads, and a call can only end by its timeout.
 */
import {useSyncExternalStore} from 'react';
import {StyleSheet, View} from 'react-native';
import {WebView} from 'react-native-webview';

import {type RunPageModule} from './runPage.types';
import {withinTime} from './withinTime';

interface Run {
  id: number;
  html: string;
  resolve(text: string): void;
  reject(error: Error): void;
}

let runs: Run[] = [];
let lastId = 0;
const listeners = new Set<() => void>();

function setRuns(next: Run[]) {
  // The list is replaced, never changed in place: `useSyncExternalStore` compares snapshots by
  // identity and would miss a push.
  runs = next;
  listeners.forEach(listener => listener());
}

export const runPage: RunPageModule['runPage'] = async (html, timeout) => {
  const id = ++lastId;
  const answer = new Promise<string>((resolve, reject) => setRuns([...runs, {id, html, resolve, reject}]));
  try {
    return await withinTime(timeout, answer, 'The page took too long');
  } finally {
    // Runs after an answer, an error or a timeout alike, and so unmounts the WebView.
    setRuns(runs.filter(run => run.id !== id));
  }
};

function subscribe(listener: () => void) {
  listeners.add(listener);
  return () => listeners.delete(listener);
}

export const HiddenPages: RunPageModule['HiddenPages'] = () => {
  const shown = useSyncExternalStore(subscribe, () => runs);
  return (
    <View style={styles.hidden} pointerEvents="none" importantForAccessibility="no-hide-descendants">
      {shown.map(({id, html, resolve, reject}) => (
        <WebView
          key={id}
          source={{html, baseUrl: ''}}
          originWhitelist={['*']}
          // The system would draw texts in the size that the user reads by, and a badge has its own.
          textZoom={100}
          onMessage={({nativeEvent}) => resolve(nativeEvent.data)}
          onRenderProcessGone={() => reject(new Error('The page has stopped'))}
        />
      ))}
    </View>
  );
};

const styles = StyleSheet.create({hidden: {position: 'absolute', width: 1, height: 1, opacity: 0}});
