import { notify } from '@mobile/feature-kit';
import {
  formatterSales,
  itemsPerPage,
  type SalesScreen,
  salesStorage,
  searchProducts,
  useFreshSales,
  useSales,
  useSearchText,
} from '@mobile/sales-module';
import { useEffect, useEffectEvent, useMemo, useRef, useState } from 'react';
import { isCodeSearch, nameSearchOf } from '../../data-sets/data-sets';
import { type CachedRows, cacheRows, needsUnsearchedRows, rowsForSearch } from './cached-rows';
import { filterByTags } from './tags';

/** So many characters a search must have before the service searches, too. */
const MIN_SEARCH_LENGTH = 4;
const DEBOUNCE_MS = 300;

/**
 * The products of a page, in these stages:
 * 1. `rows`: what the service has sent, now or before a search.
 * 2. `allProducts`: the same in the chosen measure and order.
 * 3. `foundProducts`: those that the search finds among them. Longer names are also searched for at the service.
 * 4. `visibleProducts`: those of them that carry a chosen tag.
 */
export function useProductRows({ dataKey, filtersContext }: SalesScreen) {
  const sales = useSales();
  const {
    filters,
    path,
    countPagination: requestedCount,
    setCountPagination: setRequestedCount,
    currentSales,
  } = sales;
  const search = useSearchText();
  const figures = useFreshSales(dataKey);
  const isCode = isCodeSearch(search);
  const debouncedSearch = useServerSearch(nameSearchOf(search), figures.update);

  const rowsKey = `${path} ${figures.filterKey}`;
  const [cached, setCached] = useState<CachedRows>({ key: rowsKey });
  // A search, and its end, show cached rows at once.
  const updated = cacheRows(cached, rowsKey, figures);
  if (updated.latest !== cached.latest || updated.key !== cached.key) setCached(updated);

  const { seeBy, orderBy } = filters[filtersContext];
  const rows = rowsForSearch(updated, search);
  const allProducts = useMemo(
    () =>
      // The rows may have been sorted for another measure when they came.
      formatterSales({ sales: rows, filterSeeBy: seeBy, filterOrderBy: orderBy, isProduct: true }),
    [rows, seeBy, orderBy],
  );
  const foundProducts = useMemo(() => searchProducts(allProducts, search), [allProducts, search]);
  /** A whole code stands for one product: there is nothing more to look for. */
  const isFound =
    isCode &&
    foundProducts.some(({ info }) =>
      [info._ean, info._sku].some((code) => String(code) === search),
    );
  const { tagsFilter } = filters.all;
  const visibleProducts = useMemo(
    () => filterByTags(foundProducts, tagsFilter),
    [foundProducts, tagsFilter],
  );

  // The page was opened with a search that is now another one, or none.
  const isIncomplete = needsUnsearchedRows(updated, search);
  const refetch = useEffectEvent(() => void figures.update());
  useEffect(() => {
    if (isIncomplete) refetch();
  }, [isIncomplete]);

  const requestKey = `${rowsKey} ${debouncedSearch}`;
  /** The request that has brought the last of its products. */
  const [completeKey, setCompleteKey] = useState<string>();
  const latestRequestKey = useRef(requestKey);
  latestRequestKey.current = requestKey;

  /** Gives false after a failure: the list then offers to try again. */
  async function loadMore(): Promise<boolean> {
    const startedKey = requestKey;
    const rowCount = figures.sales?.length ?? 0;
    // Only other apps read it.
    await salesStorage.set('lengthPrev', rowCount);
    // Every answer has all rows from the first one on. A product sought by its code may stand far down: twice as many
    // each time find it soon.
    setRequestedCount(requestedCount + (isCode ? rowCount : itemsPerPage));
    // Reads the count that was just set.
    await figures.update();
    // The user has gone on meanwhile, or searches: other rows are on their way.
    if (latestRequestKey.current !== startedKey) return true;
    // `currentSales` reads the figures anew, while `figures` are from when this began.
    const { responseStatus: hasSucceeded, sales: after } = currentSales[dataKey];
    if (!hasSucceeded) {
      notify('error', 'Não foi possível carregar mais produtos. Tente novamente.');
      return false;
    }
    // An answer with no more rows than before is the last one.
    if (after?.length === rowCount) setCompleteKey(startedKey);
    return true;
  }

  return {
    figures,
    allProducts,
    foundProducts,
    visibleProducts,
    measure: seeBy,
    search,
    hasMore: completeKey !== requestKey && !isFound,
    hasRows: rows !== undefined,
    loadMore,
  };
}

/** Has the service search for a text that is long enough, once the user pauses. Returns the text of that search. */
function useServerSearch(text: string, fetchFound: () => unknown): string {
  const [debounced, setDebounced] = useState('');
  const search = useEffectEvent(fetchFound);
  useEffect(() => {
    if (text.length < MIN_SEARCH_LENGTH) {
      setDebounced('');
      return;
    }
    const timer = setTimeout(() => setDebounced(text), DEBOUNCE_MS);
    return () => clearTimeout(timer);
  }, [text]);
  useEffect(() => {
    if (debounced) search();
  }, [debounced]);
  return debounced;
}
