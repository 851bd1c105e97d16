/*
 * Plays short sounds through one lazily made player per name, kept in `players` for the life of
 * the module. Each play rewinds the player and switches the app's audio mode around the start.
 */
import {type AudioPlayer, createAudioPlayer, setAudioModeAsync} from 'expo-audio';

import {type SoundModule, type SoundName} from './sound.types';

const players = new Map<SoundName, AudioPlayer>();

function makePlayer(name: SoundName): AudioPlayer {
  const source: number = name === 'like' ? require('@/assets/sounds/like.wav') : require('@/assets/sounds/bonus.wav');
  const player = createAudioPlayer(source);
  players.set(name, player);
  return player;
}

/** The user's own music goes on beside so short a sound. */
async function playBeside(player: AudioPlayer): Promise<void> {
  // A player that has reached its end stays there, so it would not sound again without this.
  await player.seekTo(0);
  // Awaited before `play`, so that the mode already holds when the sound starts.
  await setAudioModeAsync({interruptionMode: 'mixWithOthers'});
  player.play();
  await setAudioModeAsync({});
}

export const playSound: SoundModule['playSound'] = name => {
  playBeside(players.get(name) ?? makePlayer(name)).catch(error =>
    console.warn('The sound could not be played', error),
  );
};
