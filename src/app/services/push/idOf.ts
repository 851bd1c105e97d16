/** An id that comes from outside, as a number or a text. Anything but a whole positive number names nothing. */
export function idOf(value: unknown): number | undefined {
  const isId = typeof value === 'number' || (typeof value === 'string' && /^\d+$/.test(value));
  const id = Number(value);
  return isId && Number.isSafeInteger(id) && id > 0 ? id : undefined;
}
