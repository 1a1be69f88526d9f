/** What a service has sent. Anything but JSON is left as it came. */
export function parseJson(text: string): unknown {
  try {
    return JSON.parse(text);
  } catch {
    return text;
  }
}
