import { preferences } from './preferences';

type Held = Record<string, unknown>;

export interface PersistedStore<Name extends string> {
  /** Settles once what was stored is in memory, or is known to be unreadable. */
  readonly ready: Promise<void>;
  boot(): Promise<void>;
  // biome-ignore lint/suspicious/noExplicitAny: each name holds a shape of its own, known to its readers
  get<T = any>(name: Name, otherwise?: T | null): T;
  set<T>(name: Name, value: T): Promise<T>;
  remove(name: Name): Promise<true>;
  setState(record: Held): void;
}

/**
 * One JSON record under one key, read from memory. A change is in memory at once; its write waits for the
 * load, so that it can't wipe what was stored, and the load keeps what was changed meanwhile.
 */
export function persistedStore<Name extends string>(key: string): PersistedStore<Name> {
  let held: Held = {};
  let loading: Promise<void> | undefined;
  const changedWhileLoading = new Set<string>();
  let loaded = false;

  async function load() {
    try {
      const text = await preferences.get(key);
      const stored: unknown = text ? JSON.parse(text) : {};
      if (isRecord(stored)) {
        const mine = held;
        held = { ...stored };
        for (const name of changedWhileLoading) {
          if (name in mine) held[name] = mine[name];
          else delete held[name];
        }
      }
    } catch (error) {
      console.error(`Unreadable "${key}", starting empty`, messageOf(error));
    } finally {
      loaded = true;
      changedWhileLoading.clear();
    }
  }

  async function write(name: string) {
    if (!loaded) changedWhileLoading.add(name);
    await store.boot();
    await preferences.set(key, JSON.stringify(held));
  }

  const store: PersistedStore<Name> = {
    get ready() {
      return store.boot();
    },
    boot() {
      loading ??= load();
      return loading;
    },
    get(name, otherwise = null) {
      const value = held[name];
      return (value === undefined ? (otherwise ?? null) : value) as never;
    },
    async set(name, value) {
      held = { ...held, [name]: value };
      await write(name);
      return value;
    },
    async remove(name) {
      const { [name]: _, ...rest } = held;
      held = rest;
      await write(name);
      return true;
    },
    setState(record) {
      held = record;
    },
  };
  return store;
}

function isRecord(value: unknown): value is Held {
  return typeof value === 'object' && value !== null && !Array.isArray(value);
}

function messageOf(error: unknown): string {
  return error instanceof Error ? error.message : String(error);
}
