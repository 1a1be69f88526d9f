import { preferences } from './preferences';

/** Its names alone, each holding any JSON, or a record that says what each name holds. */
// biome-ignore lint/suspicious/noExplicitAny: a name without a shape is known to its readers
type Shape<Names> = [Names] extends [string] ? Record<Names, any> : Names;

export interface PersistedStore<Names> {
  /** Settles once what was stored is in memory, or is known to be unreadable. */
  readonly ready: Promise<void>;
  boot(): Promise<void>;
  get<Name extends keyof Shape<Names>>(name: Name): Shape<Names>[Name] | null;
  get<Name extends keyof Shape<Names>, Otherwise>(
    name: Name,
    otherwise: Otherwise,
  ): Shape<Names>[Name] | Otherwise;
  set<Name extends keyof Shape<Names>, Value extends Shape<Names>[Name] | undefined>(
    name: Name,
    value: Value,
  ): Promise<Value>;
  remove(name: keyof Shape<Names>): Promise<true>;
  /** Replaces what is in memory and writes nothing. */
  setState(record: Partial<Shape<Names>>): void;
}

/**
 * One JSON record under one key, read from memory. A change is in memory at once; its write waits for the
 * load, so that it can't wipe what was stored, and the load keeps what was changed meanwhile.
 */
export function persistedStore<Names>(key: string): PersistedStore<Names> {
  let held: Record<PropertyKey, unknown> = {};
  let loading = load();
  const ready = loading.then(() => undefined);

  /** Whether it is known what was stored. */
  async function load(): Promise<boolean> {
    let text: string | null;
    try {
      text = await preferences.get(key);
    } catch {
      console.error(`"${key}" can't be read from the device`);
      return false;
    }
    try {
      if (text) held = { ...JSON.parse(text), ...held };
    } catch {
      // The parser's message quotes the text, which may be a token.
      console.error(`What was stored as "${key}" is unreadable`);
    }
    return true;
  }

  async function change(name: PropertyKey, value: unknown) {
    held = { ...held, [name]: value };
    if (!(await loading)) {
      loading = load();
      // Writing now would wipe what the device still holds.
      if (!(await loading)) throw new Error(`"${key}" can't be read, so it isn't written either`);
    }
    await preferences.set(key, JSON.stringify(held));
  }

  return {
    ready,
    boot: () => ready,
    get: (name: PropertyKey, otherwise: unknown = null) =>
      (held[name] === undefined ? otherwise : held[name]) as never,
    async set(name, value) {
      await change(name, value);
      return value;
    },
    async remove(name) {
      await change(name, undefined);
      return true;
    },
    setState(record) {
      held = record;
    },
  };
}
