/*
 * Records and plays through expo-audio, with one recorder and one player held in module variables.
 * Starting fills them, and stopping empties them and releases the native objects. Times come in
 * seconds and leave in milliseconds, so 1.5 becomes 1500.
 */
import {requireNativeModule} from 'expo';
import {
  type AudioPlayer,
  type AudioRecorder,
  createAudioPlayer,
  type NativeAudioModule,
  RecordingPresets,
} from 'expo-audio';

import {type AudioDevice} from './audioDevice.types';
import {localSource} from './files';
import {keepPickedFile} from './pickedFiles';

const PROGRESS_PAUSE = 100;

let recorder: AudioRecorder | undefined;
let recordingTimer: ReturnType<typeof setInterval> | undefined;
let player: AudioPlayer | undefined;

function makeRecorder(): AudioRecorder {
  // The recorder is made without the library's hook, so Android's options are laid over the common
  // ones here.
  const {android, ios: _ios, web: _web, ...common} = RecordingPresets.HIGH_QUALITY;
  const {AudioRecorder: Recorder} = requireNativeModule<NativeAudioModule>('ExpoAudio');
  return new Recorder({...common, ...android});
}

export const audioDevice: AudioDevice = {
  async startRecording(listener) {
    const started = makeRecorder();
    await started.prepareToRecordAsync();
    started.record();
    // Set only after the preparation: if that fails, there is no recorder to stop.
    recorder = started;
    recordingTimer = setInterval(() => {
      const duration = started.currentTime * 1000;
      listener.onProgress?.({position: duration, duration});
    }, PROGRESS_PAUSE);
  },
  async stopRecording() {
    const stopped = recorder;
    // Emptied before the first wait, so a second call meanwhile gets undefined and doesn't stop
    // the same recorder again.
    recorder = undefined;
    clearInterval(recordingTimer);
    if (!stopped) return undefined;
    // Length and address are read while the recorder still exists; it is released below.
    const duration = stopped.currentTime * 1000;
    const {uri} = stopped;
    // A recording of less than a moment ends without a sound in its file, and then the answer names no file.
    const ended = (await stopped.stop()) as unknown as {url?: string} | undefined;
    stopped.release();
    return uri && ended?.url ? {uri: await keepPickedFile(uri, 'audio/mp4'), mime: 'audio/mp4', duration} : undefined;
  },
  async play(address, listener) {
    // The former player is released first, or it would go on sounding with nothing left to stop
    // it.
    audioDevice.stop();
    const started = createAudioPlayer(localSource(address), {updateInterval: PROGRESS_PAUSE});
    player = started;
    started.addListener('playbackStatusUpdate', ({currentTime, duration, didJustFinish, error}) => {
      listener.onProgress?.({position: currentTime * 1000, duration: duration * 1000});
      // A file that can't be played ends at once.
      if (didJustFinish || error) listener.onEnd?.();
    });
    started.play();
  },
  pause: () => player?.pause(),
  resume: () => player?.play(),
  stop() {
    player?.pause();
    player?.remove();
    player?.release();
    player = undefined;
  },
};
