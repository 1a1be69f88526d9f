import { clearAtLogout, type DataOwner } from './data-owner';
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
   * Before the stored record has loaded, `edit` runs once more, with the stored value. So it must do nothing but return
   * the new value.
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

/** One JSON record under one key. It is read from the device once, and each change writes all of it. */
export function persistedStore<Names>(
  key: string,
  { owner, validators = {}, storage = preferences }: StoreOptions<Names>,
): PersistedStore<Names> {
  const rememberKeyForLogout =
    owner === 'person' ? clearAtLogout(key, () => change(() => ({}))) : undefined;
  /** What readers get. */
  let current: StoredRecord = {};
  /** What the device holds. Undefined until it has been read. */
  let stored: StoredRecord | undefined;
  /** Changes from before that, which are then made to the stored record. */
  let earlyEdits: Edit[] = [];

  async function load() {
    if (stored) return;
    stored = readRecord(await storage.get(key));
    current = earlyEdits.reduce((record, edit) => edit(record), stored);
    earlyEdits = [];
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
    await load();
    // An earlier writing may have written this change already.
    if (stored === current) return;
    const next = current;
    const isCleared = owner === 'person' && Object.keys(next).length === 0;
    // A person's record, in the preferences. Without room, the device can still remove it.
    if (isCleared) await preferences.remove(key);
    else {
      await rememberKeyForLogout?.();
      await storage.set(key, JSON.stringify(next));
    }
    stored = next;
  }

  function changeInMemory(edit: Edit) {
    current = edit(current);
    if (!stored) earlyEdits.push(edit);
  }

  async function change(edit: Edit) {
    changeInMemory(edit);
    await runExclusive(key, write).catch((error) => {
      // The user has put the phone away right after the change, which cut the writing off. There may be no later change
      // that would write this one, too.
      if (!isDatabaseLost(error)) throw error;
      return runExclusive(key, write);
    });
  }

  const ready = runExclusive(key, load).catch(() =>
    console.error(`"${key}" can't be read from the device`),
  );
  loading.add(ready);
  void ready.then(() => loading.delete(ready));

  const get = (name: PropertyKey, otherwise: unknown = null) =>
    (current[name] === undefined ? otherwise : matchShape(current[name], otherwise)) as never;

  return {
    ready,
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
    setInMemory: (name, value) => changeInMemory((record) => ({ ...record, [name]: value })),
    async remove(name) {
      await change((record) => ({ ...record, [name]: undefined }));
      return true;
    },
    setState: (record) => changeInMemory(() => record),
  };
}
