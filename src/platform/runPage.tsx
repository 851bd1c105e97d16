import {useSyncExternalStore} from 'react';
import {StyleSheet, View} from 'react-native';
import {WebView} from 'react-native-webview';

import {type RunPageModule} from './runPage.types';

interface Run {
  id: number;
  html: string;
  finish(text: string): void;
  fail(reason: string): void;
}

let runs: Run[] = [];
let lastId = 0;
const listeners = new Set<() => void>();

function setRuns(next: Run[]) {
  runs = next;
  listeners.forEach(listener => listener());
}

export const runPage: RunPageModule['runPage'] = (html, timeout, signal) =>
  new Promise((resolve, reject) => {
    const id = ++lastId;
    const end = () => {
      clearTimeout(timer);
      signal?.removeEventListener('abort', cancel);
      setRuns(runs.filter(run => run.id !== id));
    };
    const fail = (reason: string) => {
      end();
      reject(new Error(reason));
    };
    const cancel = () => fail('The page was cancelled');
    const timer = setTimeout(() => fail('The page took too long'), timeout);
    if (signal?.aborted) {
      cancel();
      return;
    }
    signal?.addEventListener('abort', cancel);
    const finish = (text: string) => {
      end();
      resolve(text);
    };
    setRuns([...runs, {id, html, finish, fail}]);
  });

function subscribe(listener: () => void) {
  listeners.add(listener);
  return () => listeners.delete(listener);
}

export const HiddenPages: RunPageModule['HiddenPages'] = () => {
  const shown = useSyncExternalStore(subscribe, () => runs);
  return (
    <View style={styles.hidden} pointerEvents="none" importantForAccessibility="no-hide-descendants">
      {shown.map(({id, html, finish, fail}) => (
        <WebView
          key={id}
          source={{html, baseUrl: ''}}
          originWhitelist={['*']}
          // The system would draw texts in the size that the user reads by, and a badge has its own.
          textZoom={100}
          onMessage={({nativeEvent}) => finish(nativeEvent.data)}
          onRenderProcessGone={() => fail('The page has stopped')}
        />
      ))}
    </View>
  );
};

const styles = StyleSheet.create({hidden: {position: 'absolute', width: 1, height: 1, opacity: 0}});
