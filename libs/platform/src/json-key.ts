import { clearAtLogout, type DataOwner } from './data-owner';
import { parseJsonOrNothing } from './parse-json';
import { preferences } from './preferences';
import { runExclusive } from './run-exclusive';
import { matchShape, withoutNullRows } from './shapes';

/** A stored value that several parts of the app change. */
export interface SharedValue<Value> {
  read(): Promise<Value>;
  /** Gives the new value. Changes run one after the other. */
  change(edit: (now: Value) => Value): Promise<Value>;
}

interface JsonKey<Value> extends SharedValue<Value> {
  /** Replaces the stored value without reading it. */
  write(value: Value): Promise<void>;
}

interface JsonKeyOptions {
  /** Only "person" has an effect here. */
  owner: DataOwner;
  /**
   * Removes only this person's part of a shared value. `jsonKey` has to run at each start of the app, not in a module
   * that loads later: a logout would not know of `clear` and remove the whole value.
   */
  clear?(): Promise<unknown>;
  /** Gives the stored value unchanged, even if it is null or has another shape than `empty`. */
  isRaw?: boolean;
  /**
   * For a large value that is read often: the device is read once. Until the value changes, readings give the same
   * object.
   */
  isCachedInMemory?: boolean;
}

/** A plain text under a key of its own. `owner` only tells the reader of the code whose text it is. */
export const textKey = (key: string, _: { owner: Exclude<DataOwner, 'person'> }) => ({
  read: (): Promise<string | null> => preferences.get(key),
  write: (text: string): Promise<void> => preferences.set(key, text),
});

/**
 * One JSON value under a key of its own. If the value is missing, unreadable or, by `matchShape`, of another shape,
 * `empty` takes its place. Nulls in a stored list are left out. A change to `undefined` removes the key.
 */
export function jsonKey<Value>(
  key: string,
  empty: Value,
  { owner, clear, isRaw = false, isCachedInMemory = false }: JsonKeyOptions,
): JsonKey<Value> {
  const remove = () => runExclusive(key, () => store(undefined));
  const rememberKeyForLogout = owner === 'person' ? clearAtLogout(key, clear ?? remove) : undefined;
  /** Only `isCachedInMemory` fills it. */
  let cached: { value: Value } | undefined;

  function parse(text: string | null): Value {
    const stored = parseJsonOrNothing(text);
    if (isRaw && stored !== undefined) return stored as Value;
    return matchShape(withoutNullRows(stored) ?? empty, empty);
  }
  async function load(): Promise<Value> {
    if (cached) return cached.value;
    const value = parse(await preferences.get(key));
    if (isCachedInMemory) cached = { value };
    return value;
  }
  async function store<Next extends Value | undefined>(value: Next): Promise<Next> {
    if (value === undefined) await preferences.remove(key);
    else {
      await rememberKeyForLogout?.();
      await preferences.set(key, JSON.stringify(value));
    }
    if (isCachedInMemory) cached = { value: value === undefined ? empty : value };
    return value;
  }
  return {
    read: () => runExclusive(key, load),
    change: (edit) => runExclusive(key, async () => store(edit(await load()))),
    write: async (value) => void (await runExclusive(key, () => store(value))),
  };
}
