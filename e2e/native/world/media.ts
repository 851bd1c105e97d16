/*
 * Plays and decodes nothing: the players are plain fields that the app sets and reads, while the
 * recorder and the changed picture put files into the cache folder through `host`. Sources with a
 * file address are checked when they are handed over, so a missing file is reported at once. A
 * recorder must be prepared before it records, because that step makes the file. For pictures,
 * `Context` passes its address to `ChangedPicture`, which copies the file when it is saved.
 */
import {addressOf, pathOf} from './files';
import {host} from './host';
import {SCREEN} from './screen';
import {SharedObject, SharedRef} from './shared';

/** Players, recorders and pictures that the app holds as objects. */

function checkFile(address: string | undefined) {
  // Only file addresses are looked up; a source without an address or with one of another kind
  // passes unchecked.
  if (address?.startsWith('file:') && !host.kindOf(pathOf(address))) host.report(`There is no file ${address}`);
}

type Source = {uri?: string} | null | undefined;

export class AudioPlayer extends SharedObject {
  id = host.uuid();
  isBuffering = false;
  isAudioSamplingSupported = false;
  isLoaded = true;
  loop = false;
  playing = false;
  muted = false;
  shouldCorrectPitch = true;
  currentTime = 0;
  duration = 1;
  playbackRate = 1;
  volume = 1;

  constructor(source: Source) {
    super();
    checkFile(source?.uri);
  }
  get paused() {
    return !this.playing;
  }
  get currentStatus() {
    const {currentTime, duration, playing, isLoaded} = this;
    return {currentTime, duration, playing, isLoaded, didJustFinish: false};
  }
  play() {
    this.playing = true;
    // The sound ends by itself after one second, which agrees with `duration`. If `pause` or
    // `remove` has cleared `playing` by then, the timer returns and no end is told.
    setTimeout(() => {
      if (!this.playing) return;
      this.playing = false;
      // The last two members override those of the spread status: the event says 1 second and
      // finished, though `currentStatus` itself says `didJustFinish: false` at any time.
      this.emit('playbackStatusUpdate', {...this.currentStatus, currentTime: this.duration, didJustFinish: true});
    }, 1000);
  }
  pause() {
    this.playing = false;
  }
  seekTo(seconds: number) {
    this.currentTime = seconds;
  }
  replace(source: Source) {
    checkFile(source?.uri);
  }
  setPlaybackRate(rate: number) {
    this.playbackRate = rate;
  }
  remove() {
    this.playing = false;
  }
}

export class AudioRecorder extends SharedObject {
  /**
   * Zero stands for "not started yet", and `currentTime` is then 0.
   */
  #start = 0;
  id = host.uuid();
  uri = '';
  isRecording = false;

  get currentTime() {
    // The clock counts milliseconds and the app gets seconds: a start at 1000 read at 3500 gives
    // 2.5.
    return this.#start ? (host.now() - this.#start) / 1000 : 0;
  }
  prepareToRecordAsync() {
    const folder = `${host.folder}/cache/Audio`;
    const path = `${folder}/recording-${host.uuid()}.m4a`;
    host.makeFolder(folder, true);
    // The content is a mere word, but the file exists, so a player given its address passes
    // `checkFile`. The new id in the name keeps recordings apart.
    host.write(path, 'sound', 'utf8', false);
    this.uri = addressOf(path);
  }
  record() {
    if (!this.uri) throw new Error('The recorder was not prepared');
    this.#start = host.now();
    this.isRecording = true;
  }
  /**
   * After 0.25 seconds the answer is a duration of 0 without a `url`; after 2.5 seconds it is 2500
   * with the address of the file.
   */
  stop() {
    this.isRecording = false;
    // The system can't end a recording that has hardly begun, and its file is broken.
    return this.currentTime < 0.3 ? {durationMillis: 0} : {durationMillis: this.currentTime * 1000, url: this.uri};
  }
}

/**
 * No timer runs here, unlike in `AudioPlayer`: `playing` stays true until `pause`, and no event
 * tells of an end.
 */
export class VideoPlayer extends SharedObject {
  playing = false;
  muted = false;
  volume = 1;
  currentTime = 0;
  currentLiveTimestamp = null;
  availableVideoTracks = [];
  videoTrack = null;
  availableSubtitleTracks = [];
  subtitleTrack = null;
  availableAudioTracks = [];
  audioTrack = null;
  currentOffsetFromLive = null;
  duration = 10;
  playbackRate = 1;
  isLive = false;
  preservesPitch = true;
  showNowPlayingNotification = false;
  status = 'readyToPlay';
  staysActiveInBackground = false;
  loop = false;
  bufferedPosition = 10;
  bufferOptions = {};
  isExternalPlaybackActive = false;
  timeUpdateEventInterval = 0;
  audioMixingMode = 'auto';
  keepScreenOnWhilePlaying = true;
  seekTolerance = {};
  scrubbingModeOptions = {};

  constructor(source: Source) {
    super();
    checkFile(source?.uri);
  }
  play() {
    this.playing = true;
  }
  pause() {
    this.playing = false;
  }
  replace(source: Source) {
    checkFile(source?.uri);
  }
  replaceAsync(source: Source) {
    checkFile(source?.uri);
  }
  seekBy(seconds: number) {
    this.currentTime += seconds;
  }
  replay() {
    this.currentTime = 0;
    this.playing = true;
  }
}

/** A picture that the phone holds in its memory. */
export class Picture extends SharedRef {
  width = SCREEN.width;
  height = 240;
  scale = 1;
  mediaType = 'image/png';
  isAnimated = false;
}

/** The steps by which a picture is changed; what comes out is the picture itself. */
export class Context extends SharedObject {
  #address: string;

  constructor(address: string) {
    super();
    checkFile(address);
    this.#address = address;
  }
  /**
   * This and the next three steps return the same object so that calls can be chained, and they
   * record nothing.
   */
  resize() {
    return this;
  }
  rotate() {
    return this;
  }
  flip() {
    return this;
  }
  crop() {
    return this;
  }
  renderAsync() {
    return new ChangedPicture(this.#address);
  }
}

export class ChangedPicture extends SharedRef {
  #address: string;
  width = 320;
  height = 240;

  constructor(address: string) {
    super();
    this.#address = address;
  }
  saveAsync({format = 'jpeg'}: {format?: string} = {}) {
    // The format decides only the ending of the name, "png" giving .png and the default .jpg; the
    // bytes are copied unchanged.
    const path = `${host.folder}/cache/changed-${host.uuid()}.${format === 'png' ? 'png' : 'jpg'}`;
    host.copy(pathOf(this.#address), path);
    return {uri: addressOf(path), width: this.width, height: this.height};
  }
}
