/*
 * Shares one recorder and one player among parts of the app. The variable owner holds the listener
 * of whoever opened last, and each method compares it with its own before touching the device.
 * Owners are told apart by the identity of that object, so each needs one of its own.
 */
import {type AudioListener, type AudioModule} from './audio.types';
import {audioDevice} from './audioDevice';
import {files} from './files';

let owner: AudioListener | undefined;

/** Ends what runs; a recording that nobody asked for is not kept. */
async function silence(): Promise<void> {
  audioDevice.stop();
  const recording = await audioDevice.stopRecording();
  if (recording) await files.remove(recording.uri);
}

function silenceBehind() {
  silence().catch(error => console.warn('The sound could not be stopped', error));
}

export const openAudio: AudioModule['openAudio'] = listener => {
  const isOwner = () => owner === listener;
  const demandDevice = () => {
    if (!isOwner()) throw new Error('Another part of the app uses the sound');
  };
  const former = owner;
  // The change comes before onLost, so a former owner that reacts by playing is already refused.
  owner = listener;
  if (former) {
    silenceBehind();
    former.onLost?.();
  }
  return {
    async startRecording() {
      demandDevice();
      await silence();
      await audioDevice.startRecording(listener);
      // The owner may have changed while the system opened the microphone.
      if (!isOwner()) await silence();
    },
    stopRecording: async () => (isOwner() ? audioDevice.stopRecording() : undefined),
    async play(address) {
      demandDevice();
      await audioDevice.play(address, listener);
    },
    pause() {
      if (isOwner()) audioDevice.pause();
    },
    resume() {
      if (isOwner()) audioDevice.resume();
    },
    stop() {
      if (isOwner()) audioDevice.stop();
    },
    close() {
      // A late close by a former owner leaves the present sound alone.
      if (!isOwner()) return;
      owner = undefined;
      silenceBehind();
    },
  };
};
