/** Reads the body of an answer. If it isn't JSON, it stays a text. */
export function parseJson(text: string): unknown {
  try {
    return JSON.parse(text);
  } catch {
    return text;
  }
}
