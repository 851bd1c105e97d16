/**
 * Draws the short clip that stands for every video of the demo event, and its still image.
 * Run by hand where ffmpeg is installed: npx tsx server/art/makeClip.ts
 */
import {spawnSync} from 'node:child_process';
import {mkdtempSync, rmSync, writeFileSync} from 'node:fs';
import {tmpdir} from 'node:os';
import {join} from 'node:path';
import {Resvg} from '@resvg/resvg-js';

import {scene} from './scene';
import {at, svgFile} from './svg';
import {things} from './things';

const [width, height, rate, seconds] = [640, 360, 24, 6];
const folder = mkdtempSync(join(tmpdir(), 'clip-'));
const back = scene({name: 'clip', width, height, light: 'dawn', subjects: ['city', 'lighthouse']});

/**
 * Stops the script on any status but 0. When ffmpeg cannot be started, spawnSync does not throw
 * but gives a null status, which fails this test too.
 */
function run(args: string[]): void {
  const {status} = spawnSync('ffmpeg', ['-v', 'error', '-y', ...args], {stdio: 'inherit'});
  if (status !== 0) throw new Error('ffmpeg failed');
}

for (let frame = 0; frame < rate * seconds; frame++) {
  const share = frame / (rate * seconds);
  // Three whole swings in six seconds, so the rocking ends about where it began. The value stays
  // between -1 and 1 and tilts the boat by at most 3 degrees.
  const swell = Math.sin(share * Math.PI * 6);
  const boat = `<g transform="rotate(${swell * 3})">${things.sailboat('#c9672e', '#f7f4ec')}</g>`;
  // Each gull runs from x -40 to 680 and wraps there, outside the 640 wide frame. The one at index
  // 1 starts at 0.31 * 720 - 40, about 183.
  const gulls = [0, 1, 2].map(index =>
    at(((share + index * 0.31) % 1) * 720 - 40, 70 + index * 24 + Math.sin(share * 12 + index) * 8, 0.5, things.gull()),
  );
  const content = back.content + gulls.join('') + at(80 + share * 420, 262 + swell * 5, 1.25, boat);
  const svg = svgFile({width, height, content});
  writeFileSync(join(folder, `${String(frame).padStart(4, '0')}.png`), new Resvg(svg).render().asPng());
}

const frames = join(folder, '%04d.png');
const files = join(__dirname, '..', 'files');
const surf = `anoisesrc=color=brown:amplitude=0.25:duration=${seconds}:seed=1,tremolo=f=0.35:d=0.7`;
const video = ['-c:v', 'libx264', '-profile:v', 'main', '-pix_fmt', 'yuv420p', '-crf', '30', '-preset', 'veryslow'];
const sound = ['-c:a', 'aac', '-b:a', '24k', '-ac', '1', '-shortest', '-movflags', '+faststart'];
run(['-framerate', String(rate), '-i', frames, '-f', 'lavfi', '-i', surf, ...video, ...sound, join(files, 'clip.mp4')]);
// Frame 60 of 144 is the still, 2.5 seconds in. The folder has to stay until this run has read it.
run(['-i', join(folder, '0060.png'), '-q:v', '4', join(files, 'clip.jpg')]);
rmSync(folder, {recursive: true});
