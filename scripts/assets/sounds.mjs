// Writes the two sounds of the app as short, quiet WAV files.
import {mkdirSync, writeFileSync} from 'node:fs';
import path from 'node:path';

const rate = 22050;
const target = path.join(import.meta.dirname, '../../src/assets/sounds');

/** A struck tone: a few overtones that die away; `glide` is how far the pitch rises at its start. */
function note({at, pitch, length, volume, glide = 0}) {
  const overtones = [
    [1, 1, 1],
    [2, 0.18, 1.8],
    [4, 0.08, 3.5],
  ];
  return time => {
    const since = time - at;
    if (since < 0) return 0;
    const attack = Math.min(1, since / 0.004);
    // The phase of a pitch that starts lower by `glide` and settles within a few hundredths of a second.
    const turns = pitch * (since - glide * 0.025 * (1 - Math.exp(-since / 0.025)));
    return overtones.reduce((sum, [times, share, haste]) => {
      const fading = Math.exp((-since * haste * 5) / length);
      return sum + volume * attack * share * fading * Math.sin(2 * Math.PI * turns * times);
    }, 0);
  };
}

function wav(seconds, notes) {
  const samples = Math.round(seconds * rate);
  const file = Buffer.alloc(44 + samples * 2);
  file.write('RIFF', 0);
  file.writeUInt32LE(36 + samples * 2, 4);
  file.write('WAVEfmt ', 8);
  file.writeUInt32LE(16, 16);
  file.writeUInt16LE(1, 20); // plain samples
  file.writeUInt16LE(1, 22); // one channel
  file.writeUInt32LE(rate, 24);
  file.writeUInt32LE(rate * 2, 28);
  file.writeUInt16LE(2, 32);
  file.writeUInt16LE(16, 34);
  file.write('data', 36);
  file.writeUInt32LE(samples * 2, 40);
  for (let index = 0; index < samples; index++) {
    const time = index / rate;
    const closing = Math.min(1, (seconds - time) / 0.02);
    const value = notes.reduce((sum, play) => sum + play(time), 0) * closing;
    file.writeInt16LE(Math.round(Math.max(-1, Math.min(1, value)) * 32767), 44 + index * 2);
  }
  return file;
}

const like = [
  note({at: 0, pitch: 587, length: 0.1, volume: 0.2, glide: 0.4}),
  note({at: 0.06, pitch: 880, length: 0.16, volume: 0.2, glide: 0.2}),
];
const bonus = [523, 659, 784, 1047].map((pitch, index) =>
  note({at: index * 0.085, pitch, length: index === 3 ? 0.5 : 0.3, volume: 0.17}),
);

mkdirSync(target, {recursive: true});
writeFileSync(path.join(target, 'like.wav'), wav(0.24, like));
writeFileSync(path.join(target, 'bonus.wav'), wav(0.75, bonus));
