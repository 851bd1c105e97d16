/** The bare path of a local address: without "file://" and without a stamp ("?t=...") that asks for a fresh reading. */
export function plainPath(address: string): string {
  return address.replace(/^file:\/\//, '').replace(/\?t=\d*$/, '');
}

export function fileExtension(path: string): string {
  return /\.([a-z0-9]+)$/i.exec(plainPath(path))?.[1].toLowerCase() ?? '';
}

const mimeTypes: Record<string, string> = {
  jpg: 'image/jpeg',
  jpeg: 'image/jpeg',
  png: 'image/png',
  gif: 'image/gif',
  webp: 'image/webp',
  heic: 'image/heic',
  svg: 'image/svg+xml',
  mp4: 'video/mp4',
  m4v: 'video/mp4',
  mov: 'video/quicktime',
  webm: 'video/webm',
  m4a: 'audio/mp4',
  mp3: 'audio/mpeg',
  wav: 'audio/wav',
  pdf: 'application/pdf',
  json: 'application/json',
  txt: 'text/plain',
  csv: 'text/csv',
  html: 'text/html',
  ics: 'text/calendar',
  vcf: 'text/vcard',
  ttf: 'font/ttf',
  otf: 'font/otf',
  zip: 'application/zip',
  pkpass: 'application/vnd.apple.pkpass',
  doc: 'application/msword',
  docx: 'application/vnd.openxmlformats-officedocument.wordprocessingml.document',
  xls: 'application/vnd.ms-excel',
  xlsx: 'application/vnd.openxmlformats-officedocument.spreadsheetml.sheet',
  ppt: 'application/vnd.ms-powerpoint',
  pptx: 'application/vnd.openxmlformats-officedocument.presentationml.presentation',
};

/** Undefined when the ending is not known. */
export function mimeTypeOf(path: string): string | undefined {
  return mimeTypes[fileExtension(path)];
}

/** The usual file ending of a type such as "image/jpeg; quality=1", without the dot. */
export function extensionOf(mime: string): string | undefined {
  const [type] = mime.trim().split(/\s*;/);
  // By these two the app and its other clients know a video. Players look into the file itself.
  if (type.startsWith('video/')) return type === 'video/quicktime' ? 'mov' : 'mp4';
  const known = Object.keys(mimeTypes).find(extension => mimeTypes[extension] === type);
  return known ?? /^\w+\/(\w+)$/.exec(type)?.[1];
}
