/** An empty record would stop whoever reads the list. Among plain values it keeps their places. */
const withoutGaps = (_name: string, value: unknown): unknown =>
  Array.isArray(value) && value.every(item => item === null || isRecord(item)) ? value.filter(isRecord) : value;

/** Decodes a JSON text from outside. A text that can't be read counts as no value. */
export function parseJson<Value>(text: unknown): Value | undefined {
  if (typeof text !== 'string' || !text) return undefined;
  try {
    // Few lists have one, and a look at each value takes longer than all the rest. The kiosk searches thousands of texts.
    const hasGaps = /[[,]\s*null/.test(text);
    return (JSON.parse(text, hasGaps ? withoutGaps : undefined) as Value) ?? undefined;
  } catch {
    return undefined;
  }
}

export function isRecord(value: unknown): value is Record<string, unknown> {
  return typeof value === 'object' && value !== null && !Array.isArray(value);
}

/** A record that comes as JSON text or decoded. An empty one may arrive as an empty list. */
export function parseRecord(content: unknown): Record<string, unknown> {
  const value = typeof content === 'string' ? parseJson(content) : content;
  return isRecord(value) ? value : {};
}
