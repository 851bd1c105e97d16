/*
 * Checks where an ending comes from: the rule for videos, the table, the type's own name, or
 * nowhere.
 */
import {extensionOf} from './localPath';

it.each([
  ['video/3gpp', 'mp4'],
  ['video/x-matroska', 'mp4'],
  ['video/quicktime', 'mov'],
  ['image/jpeg; quality=1', 'jpg'],
  ['image/avif', 'avif'],
  ['application/x-unknown', undefined],
])('names a file of the type %s by "%s"', (mime, extension) => expect(extensionOf(mime)).toBe(extension));
