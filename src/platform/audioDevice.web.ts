/*
 * Records with MediaRecorder and plays with an audio element, each held in a module variable while
 * in use. Progress of a recording comes from the clock, that of a played file from the element's
 * own events.
 */
import {type AudioDevice} from './audioDevice.types';
import {localSource} from './files';
import {keepPickedBlob} from './pickedBlob';

const PROGRESS_PAUSE = 100;

let recording: {recorder: MediaRecorder; startedAt: number; timer: ReturnType<typeof setInterval>} | undefined;
let player: HTMLAudioElement | undefined;

/** In milliseconds. What a browser has recorded doesn't say how long it is, so it is read to its end. */
async function lengthOf(source: string): Promise<number> {
  const content = await (await fetch(source)).arrayBuffer();
  // The context serves only to decode, so one channel and one frame are enough.
  const {duration} = await new OfflineAudioContext(1, 1, 44_100).decodeAudioData(content);
  return duration * 1000;
}

export const audioDevice: AudioDevice = {
  async startRecording(listener) {
    const stream = await navigator.mediaDevices.getUserMedia({audio: true});
    const recorder = new MediaRecorder(stream);
    recorder.start();
    const startedAt = Date.now();
    const timer = setInterval(() => {
      const duration = Date.now() - startedAt;
      listener.onProgress?.({position: duration, duration});
    }, PROGRESS_PAUSE);
    recording = {recorder, startedAt, timer};
  },
  async stopRecording() {
    if (!recording) return undefined;
    const {recorder, startedAt, timer} = recording;
    recording = undefined;
    clearInterval(timer);
    const duration = Date.now() - startedAt;
    // The handler must stand before stop is called, which brings the data. Without a time slice
    // the whole recording comes in one piece.
    const content = new Promise<Blob>(resolve => {
      recorder.ondataavailable = ({data}) => resolve(data);
    });
    recorder.stop();
    // Ending the tracks gives the microphone back; stopping the recorder alone would keep it open.
    recorder.stream.getTracks().forEach(track => track.stop());
    // Cuts off the codecs: 'audio/webm;codecs=opus' becomes 'audio/webm'.
    const [mime] = recorder.mimeType.split(';');
    return {uri: await keepPickedBlob(new Blob([await content], {type: mime})), mime, duration};
  },
  async play(address, listener) {
    audioDevice.stop();
    const source = localSource(address);
    const started = new Audio(source);
    player = started;
    let length = 0;
    started.onloadedmetadata = async () => {
      const {duration} = started;
      // A browser's own recording may give Infinity here; if decoding fails too, the length stays
      // 0.
      length = Number.isFinite(duration) ? duration * 1000 : await lengthOf(source).catch(() => 0);
    };
    started.ontimeupdate = () => {
      const position = started.currentTime * 1000;
      // While the length is unknown, the duration follows the position: at 3000 with length 0 it
      // is 3000, never less than the position.
      listener.onProgress?.({position, duration: Math.max(position, length)});
    };
    started.onended = () => listener.onEnd?.();
    await started.play();
  },
  pause: () => player?.pause(),
  resume() {
    player?.play().catch(error => console.warn('The sound could not go on', error));
  },
  stop() {
    player?.pause();
    player?.removeAttribute('src');
    player = undefined;
  },
};
