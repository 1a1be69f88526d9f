/**
 * Reads a stored text as JSON. Gives nothing if there is no text, or if it isn't JSON: the phone may have cut it off.
 */
export function parseStoredJson(text: string | null): unknown {
  try {
    return text ? JSON.parse(text) : undefined;
  } catch {
    return undefined;
  }
}
