/** Reads the body of an answer. If it isn't JSON, it stays a text. */
export function parseJsonOrText(text: string): unknown {
  try {
    return JSON.parse(text);
  } catch {
    return text;
  }
}

/** Gives nothing if there is no text, or if it isn't JSON: the phone may have cut off what was stored. */
export function parseJsonOrNothing(text: string | null): unknown {
  try {
    return text ? JSON.parse(text) : undefined;
  } catch {
    return undefined;
  }
}
