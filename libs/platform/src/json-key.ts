import { inTurn } from './in-turn';
import { preferences } from './preferences';
import { ofShape, withoutNulls } from './shapes';
import { readJson } from './stored-json';

/** A stored value that several parts of the app change. */
export interface SharedValue<Value> {
  read(): Promise<Value>;
  /** Gives the value as it was stored. Changes follow one another, each seeing the one before. */
  change(edit: (now: Value) => Value): Promise<Value>;
}

interface JsonKey<Value> extends SharedValue<Value> {
  /** In place of whatever is stored, which needn't be read first. */
  write(value: Value): Promise<void>;
}

interface JsonKeyOptions {
  /** Any value counts, null too, whatever `empty` is. */
  asStored?: boolean;
}

/**
 * JSON under a key of its own. What can't be read, or is no list where `empty` is one, counts as `empty`; a change to
 * nothing removes it.
 */
export function jsonKey<Value>(
  key: string,
  empty: Value,
  { asStored = false }: JsonKeyOptions = {},
): JsonKey<Value> {
  async function load(): Promise<Value> {
    const stored = readJson(await preferences.get(key));
    if (asStored && stored !== undefined) return stored as Value;
    return ofShape(withoutNulls(stored) ?? empty, empty);
  }
  return {
    read: () => inTurn(key, load),
    change: (edit) =>
      inTurn(key, async () => {
        const next = edit(await load());
        if (next === undefined) await preferences.remove(key);
        else await preferences.set(key, JSON.stringify(next));
        return next;
      }),
    write: (value) => inTurn(key, () => preferences.set(key, JSON.stringify(value))),
  };
}
