/** What lies on a device may be cut off, or written by who knows which version. */

export const isRecord = (value: unknown): value is Record<string, unknown> =>
  typeof value === 'object' && value !== null && !Array.isArray(value);

/** Nothing without a text, or for one that isn't JSON. */
export function readJson(text: string | null): unknown {
  try {
    return text ? JSON.parse(text) : undefined;
  } catch {
    return undefined;
  }
}

/** `empty` in place of a value that is no list, or no record, where `empty` is one. */
export function ofShape<Value>(value: unknown, empty: Value): Value {
  if (Array.isArray(empty) && !Array.isArray(value)) return empty;
  if (isRecord(empty) && !isRecord(value)) return empty;
  return value as Value;
}

/** Whoever goes through a list expects something in each of its rows. */
export const withoutNulls = (value: unknown): unknown =>
  Array.isArray(value) && value.includes(null) ? value.filter((row) => row !== null) : value;
