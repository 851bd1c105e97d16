import {type AudioListener, type AudioRecording} from './audio.types';

/** The one recorder and the one player of the device. `AudioOwner` decides who uses them. */
export interface AudioDevice {
  startRecording(listener: AudioListener): Promise<void>;
  /** Gives nothing when no recording runs. */
  stopRecording(): Promise<AudioRecording | undefined>;
  play(address: string, listener: AudioListener): Promise<void>;
  pause(): void;
  resume(): void;
  stop(): void;
}
