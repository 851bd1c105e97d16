let ahead = 0;

/** Takes the server's clock from a reply's "Date" header. */
export function noteServerTime(date: string | null): void {
  const time = Date.parse(date ?? '');
  if (!Number.isNaN(time)) ahead = time - Date.now();
}

/**
 * The server's present time in milliseconds; the device's own until a reply came. Ask for changes since a mark only
 * with marks of this clock, taken just before the request is sent.
 */
export function serverNow(): number {
  return Date.now() + ahead;
}
