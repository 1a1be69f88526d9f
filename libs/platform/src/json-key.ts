import { isNativePhone } from './device';
import { inTurn } from './in-turn';
import { preferences } from './preferences';
import { ofShape, withoutNulls } from './shapes';
import { readJson } from './stored-json';
import { openOfPerson, type Whose } from './whose';

/** A stored value that several parts of the app change. */
export interface SharedValue<Value> {
  read(): Promise<Value>;
  /** Gives the value as it was stored. Changes follow one another, each seeing the one before. */
  change(edit: (now: Value) => Value): Promise<Value>;
}

interface JsonKey<Value> extends SharedValue<Value> {
  /** Puts a value in the place of the stored one, which isn't read. */
  write(value: Value): Promise<void>;
}

interface JsonKeyOptions {
  of: Whose;
  /** Removes the person's part, where others share the rest. Needs a key that each start opens: else the whole key goes. */
  forget?(): Promise<unknown>;
  /** Gives the value as it is stored, null too, whatever the shape of `empty`. */
  asStored?: boolean;
  /**
   * For a large value that is read again and again. It is parsed only once it has changed, and is the same object until
   * then.
   */
  inMemory?: boolean;
}

/** A plain text under a key of its own. `of` only tells the reader whose it is: no text here is a person's. */
export const textKey = (key: string, _: { of: Exclude<Whose, 'person'> }) => ({
  read: (): Promise<string | null> => preferences.get(key),
  write: (text: string): Promise<void> => preferences.set(key, text),
});

/**
 * One JSON value under a key of its own. A missing or unreadable value reads as `empty`, and so does one that is no
 * list where `empty` is a list. A change to `undefined` removes the key.
 */
export function jsonKey<Value>(
  key: string,
  empty: Value,
  { of, forget, asStored = false, inMemory = false }: JsonKeyOptions,
): JsonKey<Value> {
  const remove = () => inTurn(key, () => store(undefined));
  const beforeWriting = of === 'person' ? openOfPerson(key, forget ?? remove) : undefined;
  let known: { text: string | null; value: Value } | undefined;

  function parse(text: string | null): Value {
    const stored = readJson(text);
    if (asStored && stored !== undefined) return stored as Value;
    return ofShape(withoutNulls(stored) ?? empty, empty);
  }
  async function load(): Promise<Value> {
    const isOnlyWindow = isNativePhone();
    if (known && isOnlyWindow) return known.value;
    const text = await preferences.get(key);
    if (known?.text === text) return known.value;
    const value = parse(text);
    if (inMemory) known = { text, value };
    return value;
  }
  async function store<Next extends Value | undefined>(value: Next): Promise<Next> {
    const text = value === undefined ? null : JSON.stringify(value);
    if (text === null) await preferences.remove(key);
    else {
      await beforeWriting?.();
      await preferences.set(key, text);
    }
    if (inMemory) known = { text, value: value === undefined ? empty : value };
    return value;
  }
  return {
    read: () => inTurn(key, load),
    change: (edit) => inTurn(key, async () => store(edit(await load()))),
    write: async (value) => void (await inTurn(key, () => store(value))),
  };
}
