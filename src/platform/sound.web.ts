import {Asset} from 'expo-asset';

import {type SoundModule, type SoundName} from './sound.types';

const players = new Map<SoundName, HTMLAudioElement>();

function makePlayer(name: SoundName): HTMLAudioElement {
  const source: number = name === 'like' ? require('@/assets/sounds/like.wav') : require('@/assets/sounds/bonus.wav');
  const player = new Audio(Asset.fromModule(source).uri);
  players.set(name, player);
  return player;
}

export const playSound: SoundModule['playSound'] = name => {
  const player = players.get(name) ?? makePlayer(name);
  player.currentTime = 0;
  player.play().catch(() => {
    // Browsers refuse sounds until the page was touched once; a missing click needs no message.
  });
};
