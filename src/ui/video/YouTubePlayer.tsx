/*
 * Plays a YouTube video in a web page built by `youTubePage` and talks to it by messages. The
 * state begins as `loading`; the first message makes it `ready`, and only then is the play or
 * pause command sent. Silence or an error of the page makes it `failed`, which shows the cover for
 * a retry. Times and the end of the video are kept in a ref, so that reports don't render anything
 * by themselves.
 */
import {type Ref, useEffect, useImperativeHandle, useMemo, useRef, useState} from 'react';
import {StyleSheet, View} from 'react-native';

import {SERVER_URLS} from '@/core/constants/appConstants';
import {WebPage} from '@/platform/WebPage';
import {type WebPageHandle} from '@/platform/WebPage.types';
import {PlaybackFailure} from './PlaybackFailure';
import {hasEnded, readYouTubeReport, youTubeCommand, youTubePage} from './youTubePage';

export type YouTubePlayerRef = {
  /** Seconds from the start; 0 as long as nothing has played. */
  currentTime: () => number;
};

type YouTubePlayerProps = {
  videoId: string;
  isPlaying: boolean;
  height: number;
  /** Second at which playing starts. */
  start?: number;
  /** On unless switched off. */
  controls?: boolean;
  /** Of the progress bar, by the names that YouTube knows. */
  color?: string;
  onEnd?: () => void;
  ref?: Ref<YouTubePlayerRef>;
};

/**
 * In milliseconds: ten seconds without any message count as a failure.
 */
const PATIENCE = 10_000;

/** The app's one player for videos on YouTube. */
export function YouTubePlayer({
  videoId,
  isPlaying,
  height,
  start = 0,
  controls = true,
  color,
  onEnd,
  ref,
}: YouTubePlayerProps) {
  const page = useRef<WebPageHandle>(null);
  const report = useRef({currentTime: 0, isAtEnd: false});
  const [attempt, setAttempt] = useState(0);
  const [state, setState] = useState<'loading' | 'ready' | 'failed'>('loading');
  // A new `html` loads the page again, so a change of any of these four values starts the video
  // over.
  const html = useMemo(() => youTubePage({videoId, start, controls, color}), [videoId, start, controls, color]);

  useImperativeHandle(ref, () => ({currentTime: () => report.current.currentTime}), []);

  // Each new page or attempt begins with a clean report and its own timer. The timer looks at the
  // state held when it fires, so it can't overrule a player that is ready.
  useEffect(() => {
    report.current = {currentTime: 0, isAtEnd: false};
    setState('loading');
    // A frame that can't be reached says nothing at all.
    const timer = setTimeout(() => setState(held => (held === 'loading' ? 'failed' : held)), PATIENCE);
    return () => clearTimeout(timer);
  }, [html, attempt]);

  useEffect(() => {
    if (state === 'ready') page.current?.postMessage(youTubeCommand(isPlaying));
  }, [state, isPlaying]);

  // Any message proves that the page lives, so a late one also takes the failure cover away. A
  // report without a `playerState` keeps the last known end, and `onEnd` runs only on the step
  // from not ended to ended: two end reports in a row call it once.
  const receive = (message: string) => {
    setState('ready');
    const news = readYouTubeReport(message);
    const {isAtEnd, currentTime} = report.current;
    const isOver = news.playerState === undefined ? isAtEnd : hasEnded(news);
    report.current = {currentTime: news.currentTime ?? currentTime, isAtEnd: isOver};
    if (isOver && !isAtEnd) onEnd?.();
  };

  return (
    <View style={[styles.player, {height}]}>
      <WebPage
        key={attempt}
        ref={page}
        source={{html, baseUrl: SERVER_URLS.domain, isOwn: true}}
        playsVideo
        allowsScrolling={false}
        accessibilityLabel="YouTube"
        onMessage={({data}) => receive(data)}
        onNavigate={() => false}
        onError={() => setState('failed')}
        style={styles.page}
      />
      {state === 'failed' && <PlaybackFailure onRetry={() => setAttempt(count => count + 1)} />}
    </View>
  );
}

const styles = StyleSheet.create({player: {overflow: 'hidden'}, page: {backgroundColor: '#000'}});
