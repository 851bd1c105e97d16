/*
 * Plays short sounds through one player per name, made at its first use and then kept. Failures
 * are only logged.
 */
import {type AudioPlayer, createAudioPlayer} from 'expo-audio';

import {type SoundModule, type SoundName} from './sound.types';

const players = new Map<SoundName, AudioPlayer>();

function makePlayer(name: SoundName): AudioPlayer {
  const source: number = name === 'like' ? require('@/assets/sounds/like.wav') : require('@/assets/sounds/bonus.wav');
  const player = createAudioPlayer(source);
  players.set(name, player);
  return player;
}

export const playSound: SoundModule['playSound'] = name => {
  const player = players.get(name) ?? makePlayer(name);
  // Rewinds first, because a finished player stays at its end; `play` waits until the seek is
  // done.
  player
    .seekTo(0)
    .then(() => player.play())
    .catch(error => console.warn('The sound could not be played', error));
};
