export interface AudioProgress {
  /** Both in milliseconds; a recording's duration is its present length. */
  position: number;
  duration: number;
}

export interface AudioRecording {
  /** Local address; the file stays until it is removed. */
  uri: string;
  mime: string;
  duration: number;
}

export interface AudioListener {
  onProgress?(progress: AudioProgress): void;
  /** The played file has reached its end. */
  onEnd?(): void;
  /** Another owner has taken over; this one can't play or record any more. */
  onLost?(): void;
}

export interface AudioOwner {
  startRecording(): Promise<void>;
  /** Gives nothing when no recording ran. */
  stopRecording(): Promise<AudioRecording | undefined>;
  /** Plays a local file or a web address from its start. */
  play(address: string): Promise<void>;
  pause(): void;
  resume(): void;
  stop(): void;
  /** Stops playing and recording and gives recorder and player back. */
  close(): void;
}

export interface AudioModule {
  /** The app has one recorder and one player; a new owner takes them from the former one. */
  openAudio(listener: AudioListener): AudioOwner;
}
