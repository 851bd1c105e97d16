import {useCallback, useEffect, useEffectEvent, useRef, useState} from 'react';

import {Common} from '@/core/common/Common';
import {NetworkAPI} from '@/core/http/NetworkAPI';
import {useScreenFocus} from '@/core/navigation/useScreenFocus';
import {openAudio} from '@/platform/audio';
import {type AudioOwner} from '@/platform/audio.types';
import {files} from '@/platform/files';

export enum AudioPlayState {
  idle,
  playing,
  paused,
  /** The saved clip is on its way. */
  loading,
}

type Clip = {
  /** Of the local file. */
  address?: string;
  isNew: boolean;
  isRecording: boolean;
  playState: AudioPlayState;
  /** Both in whole seconds, of the recording or of what plays. */
  position: number;
  duration: number;
};

const NO_CLIP: Clip = {isNew: false, isRecording: false, playState: AudioPlayState.idle, position: 0, duration: 0};
const PLAYBACK_DELAY = 1000;
const seconds = (milliseconds: number) => Math.floor(milliseconds / 1000);

/** One short clip: the saved one, which plays by itself once it is here, or a new one. */
export function useAudioClip(maxDuration: number, savedPath?: string) {
  const [clip, setClip] = useState<Clip>(() =>
    savedPath ? {...NO_CLIP, address: Common.getHashedFilePath(savedPath), playState: AudioPlayState.loading} : NO_CLIP,
  );
  const audio = useRef<AudioOwner>(undefined);
  const starting = useRef<Promise<void>>(undefined);
  /** Removed with the sheet unless somebody takes it. */
  const recorded = useRef<string>(undefined);
  const change = useCallback((part: Partial<Clip>) => setClip(held => ({...held, ...part})), []);
  const {address, isRecording, playState, position} = clip;

  const forget = useCallback(() => {
    const path = recorded.current;
    recorded.current = undefined;
    if (path) files.remove(path).catch(error => console.warn('A recording could not be removed', error));
  }, []);

  useEffect(() => {
    const idle = {playState: AudioPlayState.idle, position: 0};
    const owner = openAudio({
      onProgress: progress =>
        setClip(held => {
          if (!held.isRecording && held.playState !== AudioPlayState.playing) return held;
          return {...held, position: seconds(progress.position), duration: seconds(progress.duration)};
        }),
      onEnd: () => change(idle),
      onLost: () => change({...idle, isRecording: false}),
    });
    audio.current = owner;
    return () => {
      owner.close();
      forget();
    };
  }, [change, forget]);

  const play = useCallback(
    async (from: string) => {
      change({playState: AudioPlayState.playing, position: 0, duration: 0});
      try {
        await audio.current?.play(from);
      } catch (error) {
        console.warn('The clip could not be played', error);
        change({playState: AudioPlayState.idle});
      }
    },
    [change],
  );

  const playByItself = useEffectEvent((from: string) => {
    if (address === from && playState === AudioPlayState.idle) void play(from);
  });
  useEffect(() => {
    if (!savedPath) return undefined;
    let timer: ReturnType<typeof setTimeout>;
    let isOpen = true;
    const load = async () => {
      const file = await NetworkAPI.downloadFile(savedPath);
      if (!file || !isOpen) return;
      // The user may have dropped the clip meanwhile.
      setClip(held =>
        held.playState === AudioPlayState.loading ? {...held, address: file.uri, playState: AudioPlayState.idle} : held,
      );
      timer = setTimeout(() => playByItself(file.uri), PLAYBACK_DELAY);
    };
    void load();
    return () => {
      isOpen = false;
      clearTimeout(timer);
    };
  }, [savedPath]);

  /** Rejects when there is no microphone to be had. */
  const record = useCallback(async () => {
    change({isRecording: true, position: 0});
    const start = audio.current?.startRecording();
    starting.current = start?.catch(() => undefined);
    try {
      await start;
    } catch (error) {
      change({isRecording: false});
      throw error;
    }
  }, [change]);

  /** Ends a recording and gives its address. */
  const finish = useCallback(async () => {
    await starting.current;
    const recording = await audio.current?.stopRecording();
    if (recording) {
      recorded.current = recording.uri;
      change({address: recording.uri, isNew: true});
    }
    change({isRecording: false, position: 0});
    return recording?.uri;
  }, [change]);

  // Nobody sees that it records once another screen lies over the sheet.
  const isShown = useScreenFocus();
  const mustEnd = isRecording && (position >= maxDuration || !isShown);
  useEffect(() => {
    if (mustEnd) void finish();
  }, [mustEnd, finish]);

  const toggle = useCallback(() => {
    if (playState === AudioPlayState.playing) {
      audio.current?.pause();
      change({playState: AudioPlayState.paused});
    } else if (playState === AudioPlayState.paused) {
      audio.current?.resume();
      change({playState: AudioPlayState.playing});
    } else if (address) void play(address);
  }, [address, change, play, playState]);

  const reset = useCallback(() => {
    audio.current?.stop();
    forget();
    setClip(NO_CLIP);
  }, [forget]);

  /** Ends what runs and gives the new recording, which from then on belongs to the caller. */
  const take = useCallback(async () => {
    if (isRecording) await finish();
    audio.current?.stop();
    const path = recorded.current;
    recorded.current = undefined;
    return path;
  }, [finish, isRecording]);

  /** For a recording that was taken and could not be saved. */
  const giveBack = useCallback((path?: string) => {
    recorded.current = path;
  }, []);

  const stop = useCallback(() => {
    audio.current?.stop();
    change({playState: AudioPlayState.idle, position: 0});
  }, [change]);

  return {...clip, record, finish, toggle, reset, take, giveBack, stop};
}
