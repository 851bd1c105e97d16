import {type NoteContent, type NoteRecord} from '@/core/records/userRecords';

export const MOST_PICTURES = 10;

/** The server's paths of a note's pictures. */
export const picturesOf = ({image, additional_attachments: others}: Partial<NoteRecord>): string[] =>
  [image, ...(others ?? '').split(',')].map(path => path?.trim() ?? '').filter(path => path !== '');

/** How a note is stored with its pictures. */
export function contentOf(note: string, pictures: readonly string[]): NoteContent {
  const [image = '', ...others] = pictures;
  return {note, image, additional_attachments: others.join()};
}
