import { notify } from '@mobile/feature-kit';
import { searchProducts, useFreshSales, useSearchText } from '@mobile/sales-module';
import { useEffect, useMemo, useState } from 'react';
import { type ServiceRow, servicesIn } from '../../figures/service-rows';
import { useSales } from '../../use-sales';
import { isOfType } from './service-type';

/** The products of one service, searched, and more of them as the user reads on. Of the user's lists none are known. */
export function useProductRows(type: string, isUserList: boolean) {
  const sales = useSales();
  const { setSearchInput, countPagination, setCountPagination, itemsPerPage } = sales;
  const search = useSearchText();
  const figures = useFreshSales(isUserList ? 'customList' : 'productsByStore');
  const { responseStatus, subject, update } = figures;

  // What was typed on an earlier visit stands in no field any more.
  useEffect(() => setSearchInput(''), [setSearchInput]);

  // A failure takes no rows away, but another store or period does.
  const answer = responseStatus ? servicesIn(figures) : undefined;
  const [held, setHeld] = useState<{ subject: string; rows?: ServiceRow[] }>({ subject: '' });
  const rows = answer ?? (held.subject === subject ? held.rows : undefined);
  if (held.subject !== subject || held.rows !== rows) setHeld({ subject, rows });

  const listed = useMemo(() => searchProducts(rows ?? [], search), [rows, search]);
  const drawn = useMemo(
    () => listed.filter(isOfType(type)).sort((a, b) => b.gross - a.gross),
    [listed, type],
  );

  const [hasStopped, setStopped] = useState(false);
  async function loadMore(): Promise<boolean> {
    setStopped(false);
    // Every answer holds all rows from the first one on: as long as nothing is found, each asks for twice as many.
    setCountPagination(countPagination + (drawn.length ? itemsPerPage : countPagination));
    await update();
    if (sales.currentSales.productsByStore.responseStatus) return true;
    setCountPagination(countPagination);
    setStopped(true);
    if (drawn.length) {
      notify('error', 'Não foi possível carregar mais produtos. Tente novamente.');
    }
    return false;
  }

  /** A full answer may not be all. */
  const hasMore = rows !== undefined && rows.length >= countPagination;
  return {
    figures,
    search,
    drawn,
    hasRows: rows !== undefined,
    hasMore,
    loadMore,
    /** All there is has come, and nothing of it is wanted. */
    isEmpty: !drawn.length && !hasMore && !figures.isValidating,
    /** Nothing was found yet, and the rest could not be loaded. */
    isStuck: hasStopped && !drawn.length,
  };
}
