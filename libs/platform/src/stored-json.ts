/** Reads a text of the device, which may be cut off. Nothing without a text, or for one that isn't JSON. */
export function readJson(text: string | null): unknown {
  try {
    return text ? JSON.parse(text) : undefined;
  } catch {
    return undefined;
  }
}
