/*
 * Checks the names that files get on the device, how their kind is found, and that an export is on
 * disk once its path is returned.
 */
import {APP_CONFIGS} from '@/core/constants/appConstants';
import {images} from '@/core/theme/images';
import {files} from '@/platform/files';
import * as fileHelpers from './fileHelpers';

const cached = (name: string) => `file://${APP_CONFIGS.mainPath}${name}`;

// The hash runs from the last character: 99, then 31 × 99 + 98 = 3167, then 31 × 3167 + 97 =
// 98274. The query counts neither for the number nor for the extension.
it.each([
  ['abc', undefined, cached('98274.jpg')],
  ['abc?v=1.png', undefined, cached('98274.jpg')],
  ['abc', 'video/mp4', cached('98274.mp4')],
  ['', undefined, undefined],
])('names the copy of %j (%s)', (path, mimeType, expected) => {
  expect(fileHelpers.getHashedFilePath(path, mimeType)).toBe(expected);
});

// The word is turned round because the hash reads backwards; its sum is -2 ** 31, whose absolute
// value no longer fits 32 bits.
it('turns the smallest 32-bit number into a positive one', () => {
  expect(fileHelpers.hashCode([...'polygenelubricants'].reverse().join(''))).toBe(2 ** 31);
});

it.each([
  ['a/PIC.JPG', undefined, 'jpg'],
  ['a/archive.tar.gz/', undefined, 'gz'],
  ['a.b/c', undefined, undefined],
  ['a.b/c', 'image/PNG', 'PNG'],
  ['a/c.', 'image/png', 'png'],
])('finds the kind of %s (%s)', (path, mimeType, expected) => {
  expect(fileHelpers.getFileExtention(path, mimeType)).toBe(expected);
});

// Only the last underscore before the first dot starts the id, so "my_report" keeps its own.
it.each([
  ['files/report_0123456789abcdef0123456789abcdefUA91.pdf', 'report.pdf'],
  ['files/my_report_0123UA91.pdf', 'my_report.pdf'],
  ['a_b.final.pdf', 'a.final.pdf'],
  ['plain.v_2.pdf', 'plain.v_2.pdf'],
])('gives %s its own name back', (path, expected) => expect(fileHelpers.getCleanfileName(path)).toBe(expected));

it('tells files apart', () => {
  const {fileicon} = images;
  expect(fileHelpers.createThumbFilePath('folder/pic.png')).toBe('folder/thumb70_pic.png');
  // Passed straight to map, isVideoFile would take the index for the extension.
  expect(['a/CLIP.MOV', 'a/clip.avi'].map(path => fileHelpers.isVideoFile(path))).toEqual([true, false]);
  expect(fileHelpers.isVideoFile('a/clip', 'MOV')).toBe(false);
  expect(['a.PPTX', 'a.heic', 'a.m4a', 'a'].map(fileHelpers.fileImageType)).toEqual([
    fileicon.ppt,
    fileicon.img,
    fileicon.doc,
    fileicon.doc,
  ]);
});

it('writes an export before it offers it', async () => {
  const path = await fileHelpers.writeToFileWithShare('Name\nJosé', 'scans.csv');
  expect(path).toBe(`${files.cachesPath}/scans.csv`);
  expect(await files.readText(path)).toBe('Name\nJosé');
});
