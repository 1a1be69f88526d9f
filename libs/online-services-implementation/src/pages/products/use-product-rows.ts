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
  const { responseStatus, update } = figures;

  // What was typed on an earlier visit stands in no field any more.
  useEffect(() => setSearchInput(''), [setSearchInput]);

  const answer = responseStatus ? servicesIn(figures) : undefined;
  // What an earlier visit left may be of another period: it stands in for newer rows only until these have failed.
  const [left] = useState(answer);
  const [held, setHeld] = useState<{ store?: string; rows?: ServiceRow[] }>({});
  const { store } = sales.ids;
  const own = held.store === store ? held.rows : undefined;
  const rows = answer ?? own;
  const toHold = rows === left ? undefined : rows;
  if (held.store !== store || held.rows !== toHold) setHeld({ store, rows: toHold });

  const listed = useMemo(() => searchProducts(rows ?? [], search), [rows, search]);
  const drawn = useMemo(
    () => listed.filter(isOfType(type)).sort((a, b) => b.gross - a.gross),
    [listed, type],
  );

  const [hasStopped, setStopped] = useState(false);
  async function loadMore(): Promise<boolean> {
    setStopped(false);
    setCountPagination(countPagination + itemsPerPage);
    await update();
    if (sales.currentSales.productsByStore.responseStatus) return true;
    setCountPagination(countPagination);
    setStopped(true);
    if (drawn.length) {
      notify('error', 'Não foi possível carregar mais produtos. Tente novamente.');
    }
    return false;
  }

  return {
    figures,
    listed,
    drawn,
    hasRows: rows !== undefined,
    /** A full answer may not be all. */
    hasMore: rows !== undefined && rows.length >= countPagination,
    loadMore,
    /** Nothing was found yet, and the rest could not be loaded. */
    isStuck: hasStopped && !drawn.length,
  };
}
