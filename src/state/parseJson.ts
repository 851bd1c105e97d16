/** Decodes a JSON text of the back end. A text that can't be read counts as no value. */
export function parseJson<Value>(text: unknown): Value | undefined {
  if (typeof text !== 'string' || !text) return undefined;
  try {
    return (JSON.parse(text) as Value) ?? undefined;
  } catch {
    return undefined;
  }
}
