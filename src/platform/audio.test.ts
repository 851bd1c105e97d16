/*
 * Checks how openAudio hands the sound from one owner to the next, with a device that only notes
 * what it is told to do. The files are those of the module itself, so the removal of a recording
 * can be seen.
 */
import {openAudio} from './audio';
import {type AudioDevice} from './audioDevice.types';
import {files} from './files';

/**
 * Jest lifts the mock above the imports and lets its factory use outer variables only if their
 * names begin with "mock".
 */
const mockDevice = {isRecording: false, played: ''};

jest.mock('./audioDevice', () => {
  const audioDevice: AudioDevice = {
    async startRecording() {
      mockDevice.isRecording = true;
    },
    async stopRecording() {
      if (!mockDevice.isRecording) return undefined;
      mockDevice.isRecording = false;
      return {uri: 'file:///app/documents/voice.webm', mime: 'audio/webm', duration: 1};
    },
    async play(address) {
      mockDevice.played = address;
    },
    pause() {},
    resume() {},
    stop() {
      mockDevice.played = '';
    },
  };
  return {audioDevice};
});

it('gives recorder and player to the newest owner and keeps no recording that nobody took', async () => {
  // The mocked recorder writes no file, so one must exist before its removal can prove anything.
  await files.writeText('/app/documents/voice.webm', 'sound');
  const onLost = jest.fn();
  const first = openAudio({onLost});
  await first.startRecording();

  const second = openAudio({});
  await second.play('https://files.test/a.mp3');
  expect(onLost).toHaveBeenCalledTimes(1);
  expect(mockDevice).toEqual({isRecording: false, played: 'https://files.test/a.mp3'});
  expect(await files.exists('/app/documents/voice.webm')).toBe(false);

  // Closing a former owner must not stop the newest one's sound.
  first.close();
  await expect(first.play('https://files.test/b.mp3')).rejects.toThrow();
  expect(mockDevice.played).toBe('https://files.test/a.mp3');
  second.close();
  expect(mockDevice.played).toBe('');
});
