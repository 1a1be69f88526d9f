import { notify } from '@mobile/feature-kit';
import {
  formatterSales,
  itemsPerPage,
  type Screen,
  salesStorage,
  searchProducts,
  useFreshSales,
  useSales,
  useSearchText,
} from '@mobile/sales-module';
import { useEffect, useEffectEvent, useMemo, useRef, useState } from 'react';
import { nameIn } from '../../data-sets/data-sets';
import { type HeldRows, holdRows, lacksRows, rowsFor } from './held-rows';
import { withTags } from './tags';

const SHORTEST_SEARCH = 4;
const TYPING_PAUSE = 300;

/** The products of a page: searched, filtered, and more of them as the user reads on. */
export function useProductRows({ rows: context, choices }: Screen) {
  const sales = useSales();
  const { filters, path, countPagination, setCountPagination, currentSales } = sales;
  const search = useSearchText();
  const figures = useFreshSales(context);
  const name = nameIn(search);
  const isCode = name !== search;
  const debouncedSearch = useServerSearch(name, figures.update);

  const place = `${path} ${figures.subject}`;
  const [held, setHeld] = useState<HeldRows>({ place });
  const now = holdRows(held, place, figures);
  if (now.last !== held.last || now.place !== held.place) setHeld(now);

  const { seeBy, orderBy } = filters[choices];
  const rows = rowsFor(now, search);
  const loaded = useMemo(
    () =>
      // Those that are held may have been put in order for another measure.
      formatterSales({ sales: rows, filterSeeBy: seeBy, filterOrderBy: orderBy, isProduct: true }),
    [rows, seeBy, orderBy],
  );
  const listed = useMemo(() => searchProducts(loaded, search), [loaded, search]);
  /** A whole code stands for one product: there is nothing more to look for. */
  const isFound =
    isCode && listed.some(({ info }) => [info._ean, info._sku].some((it) => String(it) === search));
  const { tagsFilter } = filters.all;
  const drawn = useMemo(() => withTags(listed, tagsFilter), [listed, tagsFilter]);

  const isPartial = lacksRows(now, search);
  const askForAll = useEffectEvent(() => void figures.update());
  useEffect(() => {
    if (isPartial) askForAll();
  }, [isPartial]);

  const question = `${place} ${debouncedSearch}`;
  const [exhausted, setExhausted] = useState<string>();
  const asking = useRef(question);
  asking.current = question;

  async function loadMore(): Promise<boolean> {
    const asked = question;
    const known = figures.sales?.length ?? 0;
    await salesStorage.set('lengthPrev', known);
    // A code may stand anywhere, and every answer holds all rows from the first one on: few of them are to find it.
    setCountPagination(countPagination + (isCode ? known : itemsPerPage));
    await figures.update();
    // Who has gone on meanwhile, or searches, has other rows on their way.
    if (asking.current !== asked) return true;
    const { responseStatus, sales: after } = currentSales[context];
    if (!responseStatus) {
      setCountPagination(countPagination);
      notify('error', 'Não foi possível carregar mais produtos. Tente novamente.');
      return false;
    }
    const before = await salesStorage.get('lengthPrev');
    if (after?.length === before) {
      setExhausted(asked);
      // It brought nothing, and every later list would ask for as many.
      setCountPagination(countPagination);
    }
    return true;
  }

  return {
    figures,
    loaded,
    listed,
    drawn,
    measure: seeBy,
    search,
    hasMore: exhausted !== question && !isFound,
    hasRows: rows !== undefined,
    loadMore,
  };
}

/** Long enough a text is searched for by the service, too, once the user pauses. */
function useServerSearch(text: string, ask: () => unknown): string {
  const [asked, setAsked] = useState('');
  const search = useEffectEvent(ask);
  useEffect(() => {
    if (text.length < SHORTEST_SEARCH) {
      setAsked('');
      return;
    }
    const timer = setTimeout(() => setAsked(text), TYPING_PAUSE);
    return () => clearTimeout(timer);
  }, [text]);
  useEffect(() => {
    if (asked) search();
  }, [asked]);
  return asked;
}
