import { notify } from '@mobile/feature-kit';
import { searchProducts, useFreshSales, useSearchText } from '@mobile/sales-module';
import { useEffect, useMemo, useState } from 'react';
import { type ServiceRow, servicesOf } from '../../figures/service-rows';
import { useSales } from '../../use-sales';
import { isOfType } from './service-type';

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
  return {
    figures,
    search,
    visibleProducts,
    hasRows: rows !== undefined,
    hasMore,
    loadMore,
    /** All products have come, and none belongs to this service and search. */
    isEmpty: !visibleProducts.length && !hasMore && !figures.isValidating,
    /** The screen isn't full yet, and the rest could not be loaded. */
    couldNotLoadRest: stuck?.type === type,
  };
}
