import {readFile} from 'node:fs/promises';
import {join, normalize, sep} from 'node:path';
import {getMimeType} from 'hono/utils/mime';

/** A file of a folder, or nothing when there is none; no path leads out of the folder. */
export async function fileOf(folder: string, path: string): Promise<Response | undefined> {
  const file = normalize(join(folder, path));
  if (!file.startsWith(normalize(folder) + sep) || path.includes('\0')) return undefined;
  const bytes = await readFile(file).catch(() => undefined);
  if (!bytes) return undefined;
  // Built files carry a hash of their content in their names.
  const isHashed = /[.-][0-9a-f]{20,}\./.test(path);
  return new Response(new Uint8Array(bytes), {
    headers: {
      'Content-Type': getMimeType(path) ?? 'application/octet-stream',
      'Cache-Control': isHashed ? 'public, max-age=31536000, immutable' : 'no-cache',
    },
  });
}
