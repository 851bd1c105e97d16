/**
 * Computes a bell sound sample by sample and puts a 44-byte WAV header before it. The sizes in the
 * header follow from the rate and the sample count, at two bytes a sample.
 */
const RATE = 16_000;

/** Two soft bell tones of a ship, a second and a half long, as a WAV file. */
export function bellSound(): Uint8Array {
  const count = RATE * 1.5;
  const samples = Buffer.alloc(count * 2);
  for (let index = 0; index < count; index++) {
    const time = index / RATE;
    // The second stroke starts the curve anew at 0.5 s.
    const stroke = time < 0.5 ? time : time - 0.5;
    const ring = Math.sin(2 * Math.PI * 880 * stroke) + 0.4 * Math.sin(2 * Math.PI * 2217 * stroke);
    // The volume rises over 5 ms, which avoids a click.
    const attack = Math.min(1, stroke * 200);
    // The peak stays below 1.4 × 14,000 = 19,600, within 16 bits.
    samples.writeInt16LE(Math.round(ring * attack * Math.exp(-5 * stroke) * 14_000), index * 2);
  }
  const head = Buffer.alloc(44);
  head.write('RIFF', 0);
  head.writeUInt32LE(36 + samples.length, 4);
  head.write('WAVEfmt ', 8);
  head.writeUInt32LE(16, 16);
  head.writeUInt16LE(1, 20);
  head.writeUInt16LE(1, 22);
  head.writeUInt32LE(RATE, 24);
  head.writeUInt32LE(RATE * 2, 28);
  head.writeUInt16LE(2, 32);
  head.writeUInt16LE(16, 34);
  head.write('data', 36);
  head.writeUInt32LE(samples.length, 40);
  return Buffer.concat([head, samples]);
}
