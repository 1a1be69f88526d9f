import type { PersistedStore } from '@mobile/platform';

interface IUnsentOfStore<Unsent> {
  store: string;
  precollections: Unsent[];
}

/** How unsent work lies on the device: one list a store, under this one name. */
export interface IPreCollections<Unsent> {
  PRECOLLECTIONS: IUnsentOfStore<Unsent>[];
}

const HIGHEST_ID = 999_999;

/**
 * The unsent work of one store, told apart by `id`. Each change waits until the device's lists are loaded and then
 * starts from the newest one, so that neither an early nor an overlapping change can undo another; lists of other
 * stores stay as they are. What `put` and `remove` did is on the device once they resolve.
 */
export function unsentByStore<Unsent extends { id: number }>(
  held: PersistedStore<IPreCollections<Unsent>>,
) {
  return (storeId: string) => {
    const now = () => {
      const lists = held.get('PRECOLLECTIONS', []);
      const own = lists.find(({ store }) => store === storeId);
      return { lists, own, unsent: own?.precollections ?? [] };
    };

    async function change(edit: (unsent: Unsent[]) => Unsent[]): Promise<void> {
      await held.ready;
      const { lists, own, unsent } = now();
      const edited = { store: storeId, precollections: edit(unsent) };
      await held.set(
        'PRECOLLECTIONS',
        own ? lists.map((list) => (list === own ? edited : list)) : [...lists, edited],
      );
    }

    return {
      async load(): Promise<Unsent[]> {
        await held.ready;
        return now().unsent;
      },

      /** Replaces the one of the same `id`, or adds it at the end. */
      put: (draft: Unsent): Promise<void> =>
        change((unsent) =>
          unsent.some(({ id }) => id === draft.id)
            ? unsent.map((other) => (other.id === draft.id ? draft : other))
            : [...unsent, draft],
        ),

      remove: (draft: Pick<Unsent, 'id'>): Promise<void> =>
        change((unsent) => unsent.filter(({ id }) => id !== draft.id)),

      /** An `id` that nothing unsent of this store has. */
      async newId(): Promise<number> {
        await held.ready;
        const taken = new Set(now().unsent.map(({ id }) => id));
        let id: number;
        do id = Math.floor(Math.random() * HIGHEST_ID) + 1;
        while (taken.has(id));
        return id;
      },
    };
  };
}
