import { clearAtLogout, type DataOwner } from './data-owner';
import { isNativePhone } from './device';
import { isDatabaseLost } from './device-databases';
import type { TextStorage } from './large-texts';
import { parseJsonOrNothing } from './parse-json';
import { preferences } from './preferences';
import { runExclusive } from './run-exclusive';
import { isRecord, matchShape, withoutNullRows } from './shapes';

/**
 * A store is typed by its names alone, each of which may hold any JSON, or by a record that says what each name holds.
 */
// biome-ignore lint/suspicious/noExplicitAny: a name without a shape is known to its readers
type Shape<Names> = [Names] extends [string] ? Record<Names, any> : Names;

export interface PersistedStore<Names> {
  /** Settles once the stored values are in memory, or are known to be unreadable. */
  readonly ready: Promise<void>;
  /** The same, for modules that are built elsewhere. */
  boot(): Promise<void>;
  /** Gives `otherwise` if the value is missing, or isn't the list or record that `otherwise` is. */
  get<Name extends keyof Shape<Names>>(name: Name): Shape<Names>[Name] | null;
  get<Name extends keyof Shape<Names>, Otherwise>(
    name: Name,
    otherwise: Otherwise,
  ): Shape<Names>[Name] | Otherwise;
  set<Name extends keyof Shape<Names>, Value extends Shape<Names>[Name] | undefined>(
    name: Name,
    value: Value,
  ): Promise<Value>;
  /**
   * If the device turns out to hold another value, `edit` runs again with that. So it must do nothing but return the
   * new value.
   * @param empty stands in for a missing value
   */
  change<Name extends keyof Shape<Names>>(
    name: Name,
    empty: Shape<Names>[Name],
    edit: (now: Shape<Names>[Name]) => Shape<Names>[Name],
  ): Promise<Shape<Names>[Name]>;
  /**
   * The device gets the value only with the next `set` or `change` of any value. For values that change all the time
   * and may get lost: each writing writes the whole record.
   */
  setInMemory<Name extends keyof Shape<Names>>(name: Name, value: Shape<Names>[Name]): void;
  remove(name: keyof Shape<Names>): Promise<true>;
  /** For tests and modules that are built elsewhere: replaces what is in memory. The next `set` writes it. */
  setState(record: Partial<Shape<Names>>): void;
  /** Reads changes of other windows now, before the browser reports them. */
  sync(): Promise<void>;
  /** Calls back with the earlier record when another window has changed it. The returned function ends the calls. */
  onChangeElsewhere(listener: (before: Partial<Shape<Names>>) => void): () => void;
}

/** A stored value that fails its test counts as missing, since the code that reads it would fail. */
export type Validators<Names> = {
  [Name in keyof Shape<Names>]?: (value: unknown) => boolean;
};

type StoreOptions<Names> = { validators?: Validators<Names> } & (
  | { owner: Exclude<DataOwner, 'person'>; storage?: TextStorage }
  /** A person's data has to be in the preferences, where a logout finds it even if its module hasn't loaded. */
  | { owner: 'person'; storage?: undefined }
);

type StoredRecord = Record<PropertyKey, unknown>;
type Edit = (record: StoredRecord) => StoredRecord;

const loading = new Set<Promise<void>>();

/** Settles once all stores that exist now have loaded. Before that, a store seems empty. */
export const persistedStoresReady = async (): Promise<void> => void (await Promise.all(loading));

const applyEdits = (record: StoredRecord, edits: Edit[]) =>
  edits.reduce((now, edit) => edit(now), record);

/**
 * One JSON record under one key, read from memory. A change is in memory at once, and is one of the `edits` until the
 * device has it. Each writing applies the edits to what the device holds by then. So it keeps changes of other windows,
 * and changes that were made before the record had loaded.
 */
export function persistedStore<Names>(
  key: string,
  { owner, validators = {}, storage = preferences }: StoreOptions<Names>,
): PersistedStore<Names> {
  const rememberKeyForLogout =
    owner === 'person' ? clearAtLogout(key, () => change(() => ({}))) : undefined;
  /** The record's text on the device: null if there is none, undefined until the first reading. */
  let text: string | null | undefined;
  /** What that text says. */
  let stored: StoredRecord = {};
  /** What the device doesn't have yet, oldest first. */
  let edits: Edit[] = [];
  /** What readers get: the stored record with the edits. */
  let current: StoredRecord = {};
  /** The last `setInMemory` of each name, which replaces the one before. */
  const memoryEdits = new Map<PropertyKey, Edit>();
  const listeners = new Set<(before: Partial<Shape<Names>>) => void>();

  async function sync() {
    const isOnlyWindow = isNativePhone();
    if (isOnlyWindow && text !== undefined) return;
    const found = await storage.get(key);
    if (found === text) return;
    const isChange = text !== undefined;
    const before = current as Partial<Shape<Names>>;
    text = found;
    stored = readRecord(found);
    current = applyEdits(stored, edits);
    if (isChange) for (const listener of listeners) listener(before);
  }

  function readRecord(foundText: string | null): StoredRecord {
    const record = parseJsonOrNothing(foundText);
    // The text itself isn't logged, since it may be a token.
    if (foundText && !isRecord(record)) console.error(`What was stored as "${key}" is unreadable`);
    if (!isRecord(record)) return {};
    const tests = validators as Record<string, ((value: unknown) => boolean) | undefined>;
    return Object.fromEntries(
      Object.entries(record)
        .filter(([name, value]) => tests[name]?.(value) ?? true)
        .map(([name, value]) => [name, withoutNullRows(value)]),
    );
  }

  async function write() {
    await sync();
    // An earlier writing may have written these edits already.
    if (!edits.length) return;
    const writtenEdits = edits;
    const next = applyEdits(stored, writtenEdits);
    const isCleared = owner === 'person' && Object.keys(next).length === 0;
    const nextText = isCleared ? null : JSON.stringify(next);
    try {
      // A person's record, in the preferences. Without room, the device can still remove it.
      if (nextText === null) await preferences.remove(key);
      else {
        await rememberKeyForLogout?.();
        await storage.set(key, nextText);
      }
    } catch (error) {
      // Edits that came meanwhile are left to the next writing, which merges all if it fails, too.
      if (edits === writtenEdits) edits = [mergeEdits(stored, current)];
      throw error;
    }
    text = nextText;
    stored = next;
    edits = edits.filter((edit) => !writtenEdits.includes(edit));
    current = applyEdits(stored, edits);
  }

  async function change(edit: Edit) {
    edits = [...edits, edit];
    current = edit(current);
    await runExclusive(key, write).catch((error) => {
      // The user has put the phone away right after the change, which cut the writing off. There may be no later change
      // that would write this one, too.
      if (!isDatabaseLost(error)) throw error;
      return runExclusive(key, write);
    });
  }

  storage.onChangeElsewhere(key, () => void sync().catch(console.error));
  const ready = sync().catch(() => console.error(`"${key}" can't be read from the device`));
  loading.add(ready);
  void ready.then(() => loading.delete(ready));

  const get = (name: PropertyKey, otherwise: unknown = null) =>
    (current[name] === undefined ? otherwise : matchShape(current[name], otherwise)) as never;

  return {
    ready,
    sync,
    boot: () => ready,
    get,
    async set(name, value) {
      await change((record) => ({ ...record, [name]: value }));
      return value;
    },
    async change(name, empty, edit) {
      await change((record) => ({
        ...record,
        [name]: edit(matchShape(record[name] ?? empty, empty)),
      }));
      return get(name, empty);
    },
    setInMemory(name, value) {
      const edit: Edit = (record) => ({ ...record, [name]: value });
      edits = [...edits.filter((other) => other !== memoryEdits.get(name)), edit];
      memoryEdits.set(name, edit);
      current = edit(current);
    },
    async remove(name) {
      await change((record) => ({ ...record, [name]: undefined }));
      return true;
    },
    setState(record) {
      edits = [() => record];
      current = record;
    },
    onChangeElsewhere(listener) {
      listeners.add(listener);
      return () => void listeners.delete(listener);
    },
  };
}

/** Makes one edit of all edits so far. Otherwise, on a device without room, each typed letter would add another one. */
function mergeEdits(before: StoredRecord, after: StoredRecord): Edit {
  const names = Object.keys({ ...before, ...after });
  const changed = names.filter((name) => before[name] !== after[name]);
  const outcome = Object.fromEntries(changed.map((name) => [name, after[name]]));
  return (record) => ({ ...record, ...outcome });
}
