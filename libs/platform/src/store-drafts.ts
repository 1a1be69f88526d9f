import type { SharedValue } from './json-key';

/** How the drafts of one store lie in what is stored for all stores. */
export interface DraftLayout<Stored, Draft> {
  draftsOf(stored: Stored, storeId: string): Draft[];
  withDrafts(stored: Stored, storeId: string, drafts: Draft[]): Stored;
}

/** One list for all stores, in which each draft names its own. */
export function sharedList<Draft>(storeOf: (draft: Draft) => unknown): DraftLayout<Draft[], Draft> {
  const isOf = (storeId: string) => (draft: Draft) => storeOf(draft) === storeId;
  return {
    draftsOf: (stored, storeId) => stored.filter(isOf(storeId)),
    withDrafts: (stored, storeId, drafts) => [
      ...stored.filter((draft) => !isOf(storeId)(draft)),
      ...drafts,
    ],
  };
}

type StoreEntry<Member extends string, Draft> = { store: string } & Record<Member, Draft[]>;

/** An entry for each store, which holds its drafts under `member`. */
export function entryPerStore<Member extends string, Draft>(
  member: Member,
): DraftLayout<StoreEntry<Member, Draft>[], Draft> {
  return {
    draftsOf: (stored, storeId) => stored.find(({ store }) => store === storeId)?.[member] ?? [],
    withDrafts(stored, storeId, drafts) {
      const entry = { store: storeId, [member]: drafts } as StoreEntry<Member, Draft>;
      const at = stored.findIndex(({ store }) => store === storeId);
      return at < 0 ? [...stored, entry] : stored.map((other, i) => (i === at ? entry : other));
    },
  };
}

interface StoreWithMember<Name, Value> {
  ready: Promise<void>;
  get(name: Name, otherwise: Value): Value;
  change(name: Name, empty: Value, edit: (now: Value) => Value): Promise<Value>;
}

/** A member of a persisted store, as a value that drafts can be kept in. */
export const persistedMember = <Name, Value>(
  store: StoreWithMember<Name, Value>,
  name: Name,
  empty: Value,
): SharedValue<Value> => ({
  async read() {
    await store.ready;
    return store.get(name, empty);
  },
  change: (edit) => store.change(name, empty, edit),
});

interface DraftSettings<Stored, Draft> {
  stored: SharedValue<Stored>;
  layout: DraftLayout<Stored, Draft>;
  storeId: string;
  /** Whether both are versions of one draft: the later one replaces the earlier. */
  isSameDraft(a: Draft, b: Draft): boolean;
  /**
   * Drafts that are no longer kept are removed when the store's drafts are opened, never while somebody works on them.
   */
  isKept?(draft: Draft): boolean;
}

export interface StoreDrafts<Draft> {
  /** For the opening of the list: removes drafts that are no longer kept. */
  load(): Promise<Draft[]>;
  /** Removes no drafts. */
  read(): Promise<Draft[]>;
  put(draft: Draft): Promise<Draft[]>;
  remove(draft: Draft): Promise<Draft[]>;
  /** Changes several at once. */
  change(edit: (drafts: Draft[]) => Draft[]): Promise<Draft[]>;
  /** A number that no draft of the store has as its `id`. */
  newId(): Promise<number>;
}

const LARGEST_ID = 999_999;

/**
 * One store's work that isn't sent yet. It outlives restarts and logouts.
 * Every change gives the store's drafts as they are now.
 */
export function draftsOfStore<Stored, Draft>({
  stored: sharedValue,
  layout,
  storeId,
  isSameDraft,
  isKept = () => true,
}: DraftSettings<Stored, Draft>): StoreDrafts<Draft> {
  async function change(edit: (drafts: Draft[]) => Draft[]) {
    const stored = await sharedValue.change((now) =>
      layout.withDrafts(now, storeId, edit(layout.draftsOf(now, storeId))),
    );
    return layout.draftsOf(stored, storeId);
  }
  const read = async () => layout.draftsOf(await sharedValue.read(), storeId);
  return {
    read,
    async load() {
      const drafts = await read();
      const left = drafts.filter(isKept);
      if (left.length < drafts.length) {
        // Even if the device can't write, the removed drafts aren't shown.
        await change((now) => now.filter(isKept)).catch(console.error);
      }
      return left;
    },
    change,
    put: (draft) =>
      change((drafts) =>
        drafts.some((other) => isSameDraft(other, draft))
          ? drafts.map((other) => (isSameDraft(other, draft) ? draft : other))
          : [...drafts, draft],
      ),
    remove: (draft) => change((drafts) => drafts.filter((other) => !isSameDraft(other, draft))),
    async newId() {
      const taken = new Set((await read()).map((draft) => (draft as { id?: number }).id));
      let id: number;
      do id = 1 + Math.floor(Math.random() * LARGEST_ID);
      while (taken.has(id));
      return id;
    },
  };
}
