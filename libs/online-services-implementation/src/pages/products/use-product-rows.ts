import { notify } from '@mobile/feature-kit';
import { searchProducts, useFreshSales, useLoadStatus, useSearchText } from '@mobile/sales-module';
import { useEffect, useMemo, useState } from 'react';
import { useBriefPlaceholders } from '../../components/use-placeholders';
import { type ServiceRow, servicesOf } from '../../figures/service-rows';
import { useSales } from '../../use-sales';
import { isOfType } from './service-type';

/** What the page shows. "incomplete": the products found so far, and that the rest could not be loaded. */
type View = 'placeholders' | 'failure' | 'incomplete' | 'empty' | 'products';

/**
 * The products that one service (a guarantee, say) was sold with. They come in one list with those of all other
 * services. A rare one may have none among the first: `loadMore` then fetches twice as many, until the screen is full or
 * there are no more. A user's own list never has any.
 */
export function useProductRows(type: string, isUserList: boolean) {
  const sales = useSales();
  const {
    setSearchInput,
    countPagination: requestedCount,
    setCountPagination: setRequestedCount,
    itemsPerPage,
  } = sales;
  const search = useSearchText();
  // For `customList` nothing is fetched.
  const figures = useFreshSales(isUserList ? 'customList' : 'productsByStore');
  const { responseStatus: hasSucceeded, filterKey, update } = figures;

  // What was typed on an earlier visit stands in no field any more.
  useEffect(() => setSearchInput(''), [setSearchInput]);

  // A failure takes no rows away, but another store or period does. The same answer always gives the same array.
  const answer = hasSucceeded ? servicesOf(figures) : undefined;
  const [cached, setCached] = useState<{ filterKey: string; rows?: ServiceRow[] }>({
    filterKey: '',
  });
  const rows = answer ?? (cached.filterKey === filterKey ? cached.rows : undefined);
  if (cached.filterKey !== filterKey || cached.rows !== rows) setCached({ filterKey, rows });

  const foundProducts = useMemo(() => searchProducts(rows ?? [], search), [rows, search]);
  const visibleProducts = useMemo(
    () => foundProducts.filter(isOfType(type)).sort((a, b) => b.gross - a.gross),
    [foundProducts, type],
  );

  /** The service and search for which more products were needed to fill the screen, and could not be loaded. */
  const [stuck, setStuck] = useState<{ type: string; search: string }>();
  // A longer search finds no more than the one that failed. Any other search is a new try.
  if (stuck?.type === type && !search.includes(stuck.search)) setStuck(undefined);
  /** @param isFull the screen is full, and the user reads on */
  async function loadMore(isFull = false): Promise<boolean> {
    setStuck(undefined);
    // Every answer has all rows from the first one on: until the list is filled, each request is for twice as many.
    setRequestedCount(requestedCount + (isFull ? itemsPerPage : requestedCount));
    // Reads the count that was just set.
    await update();
    // `currentSales` gives the answer that has just come.
    if (sales.currentSales.productsByStore.responseStatus) return true;
    // The next try asks for as many again, and not for even more.
    setRequestedCount(requestedCount);
    if (isFull) notify('error', 'Não foi possível carregar mais produtos. Tente novamente.');
    else setStuck({ type, search });
    return false;
  }

  /** An answer with as many rows as were requested may not be all. */
  const hasMore = rows !== undefined && rows.length >= requestedCount;

  // While more rows are fetched, and none of them belongs to this service yet, the user still waits.
  const isSeeking = figures.isValidating && !visibleProducts.length;
  const { status, refetch } = useLoadStatus({ ...figures, isLoading: isSeeking });
  const showsPlaceholders = useBriefPlaceholders(figures.sales);
  function findView(): View {
    if (showsPlaceholders || (!rows && status === 'loading')) return 'placeholders';
    // Loaded products stay after a failure, unless the first one of this service is still to be found.
    if (status === 'failed' && (!rows || isSeeking)) return 'failure';
    if (stuck?.type === type) return 'incomplete';
    return visibleProducts.length || hasMore || figures.isValidating ? 'products' : 'empty';
  }
  return { figures, search, visibleProducts, view: findView(), refetch, hasMore, loadMore };
}
