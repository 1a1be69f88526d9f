import { notify, useLazyFetch } from '@mobile/feature-kit';
import { useEffect, useRef, useState } from 'react';
import type { ListParams, ListSource } from './list-source';

interface ListResult<Row> {
  rows: Row[];
  /** Absent until the list was first loaded. */
  outcome?: 'found' | 'none' | 'failed';
}

export interface ProductList<Row> extends ListResult<Row> {
  /** There is nothing to show yet. */
  isLoading: boolean;
  loadingText: string;
  emptyState?: ListSource<Row>['emptyState'];
  /** Loads the list, unless it is there already. A notice tells the user when there are no rows. */
  load(): Promise<void>;
  /** Puts a new row on top. A list that isn't there yet, or has failed, brings the row when it loads. */
  addUnlessListed(row: Row, isSame: (listed: Row) => boolean): void;
}

interface LoadedList<Row> extends ListResult<Row> {
  /** The product, its stores, and the look-up (`visit`). */
  key?: string;
}

const NOT_LOADED = { rows: [] };

/** A list about the product on screen. Rows of another product never show, however late they come. */
export function useProductList<Row>(
  source: ListSource<Row>,
  params: ListParams | undefined,
): ProductList<Row> {
  const [loaded, setLoaded] = useState<LoadedList<Row>>(NOT_LOADED);
  const [isFetching, setFetching] = useState(false);
  const key =
    params && `${params.visit} ${params.chosenStore.id} ${params.storeCode} ${params.sku}`;
  const { rows, outcome }: LoadedList<Row> = loaded.key === key ? loaded : NOT_LOADED;
  /** For answers, which come long after the render in which they were asked for. */
  const latest = useRef(loaded);
  latest.current = loaded;
  /** What was added since the newest call went out. Its answer may be older than these rows. */
  const addedSince = useRef<{ key?: string; additions: ((rows: Row[]) => Row[])[] }>(undefined);

  const fetchRows = useLazyFetch(
    async ({ readFrom, isLatest, isBackground }, params: ListParams, key?: string) => {
      if (!isBackground) setFetching(true);
      const additions: ((rows: Row[]) => Row[])[] = [];
      addedSince.current = { key, additions };
      const result = await source.load(readFrom, params).then(
        (answer): ListResult<Row> => {
          const rows = additions.reduce((all, addTo) => addTo(all), answer);
          return { rows, outcome: rows.length ? 'found' : 'none' };
        },
        (): ListResult<Row> => ({ rows: [], outcome: 'failed' }),
      );
      if (!isLatest()) return;
      setFetching(false);
      // After a failure, rows that are already there stay.
      const keepsOldRows =
        isBackground || (latest.current.key === key && latest.current.outcome === 'found');
      if (result.outcome !== 'failed' || !keepsOldRows) setLoaded({ key, ...result });
      if (isBackground) return;
      if (result.outcome === 'failed') notify('error', source.errorText);
      if (result.outcome === 'none' && source.emptyNotification)
        notify('warning', source.emptyNotification(params));
    },
  );

  // When the product leaves the screen, nobody waits for its lists.
  useEffect(() => {
    if (!key) return;
    return () => {
      fetchRows.cancel();
      setFetching(false);
    };
  }, [key, fetchRows]);

  return {
    rows,
    outcome,
    isLoading: isFetching && outcome !== 'found',
    loadingText: source.loadingText,
    emptyState: source.emptyState,
    async load() {
      if (params && (source.isFetchedAtEachOpening || outcome !== 'found'))
        await fetchRows(params, key);
    },
    addUnlessListed(row, isSame) {
      const addTo = (listed: Row[]) => (listed.some(isSame) ? listed : [row, ...listed]);
      if (addedSince.current?.key === key) addedSince.current?.additions.push(addTo);
      // Since the render, the list may have loaded, or another product come on screen.
      setLoaded((now) =>
        now.key !== key || !now.outcome || now.outcome === 'failed'
          ? now
          : { key, rows: addTo(now.rows), outcome: 'found' },
      );
    },
  };
}
