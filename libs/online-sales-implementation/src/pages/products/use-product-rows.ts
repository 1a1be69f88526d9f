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
import { nameIn } from '../../data-sets/data-sets';
import { type HeldRows, holdRows, lacksRows, rowsFor } from './held-rows';
import { withTags } from './tags';

/** So many characters a search must have before the service is asked, too. */
const SHORTEST_SEARCH = 4;
const DEBOUNCE_MS = 300;

/**
 * The products of a page, in these stages:
 * 1. `dataKey` are those that the service has sent (see `held-rows.ts`).
 * 2. `loaded` are the same rows in the chosen measure and order.
 * 3. `listed` are those that the search finds among them. A longer text is also searched for at the service.
 * 4. `drawn` are those of them that carry a chosen tag.
 *
 * `loadMore` asks for more when the user has read to the end.
 */
export function useProductRows({ dataKey: context, filtersKey }: SalesScreen) {
  const sales = useSales();
  const { filters, path, countPagination, setCountPagination, currentSales } = sales;
  const search = useSearchText();
  const figures = useFreshSales(context);
  const name = nameIn(search);
  const isCode = name !== search;
  const debouncedSearch = useServerSearch(name, figures.update);

  const place = `${path} ${figures.filterKey}`;
  const [held, setHeld] = useState<HeldRows>({ place });
  const newest = holdRows(held, place, figures);
  if (newest.last !== held.last || newest.place !== held.place) setHeld(newest);

  const { seeBy, orderBy } = filters[filtersKey];
  const rows = rowsFor(newest, search);
  const loaded = useMemo(
    () =>
      // The rows may have been put in order for another measure when they came.
      formatterSales({ sales: rows, filterSeeBy: seeBy, filterOrderBy: orderBy, isProduct: true }),
    [rows, seeBy, orderBy],
  );
  const listed = useMemo(() => searchProducts(loaded, search), [loaded, search]);
  /** A whole code stands for one product: there is nothing more to look for. */
  const isFound =
    isCode && listed.some(({ info }) => [info._ean, info._sku].some((it) => String(it) === search));
  const { tagsFilter } = filters.all;
  const drawn = useMemo(() => withTags(listed, tagsFilter), [listed, tagsFilter]);

  const isPartial = lacksRows(newest, search);
  const askForAll = useEffectEvent(() => void figures.update());
  useEffect(() => {
    if (isPartial) askForAll();
  }, [isPartial]);

  const question = `${place} ${debouncedSearch}`;
  const [exhausted, setExhausted] = useState<string>();
  const latestQuestion = useRef(question);
  latestQuestion.current = question;

  async function loadMore(): Promise<boolean> {
    const asked = question;
    const known = figures.sales?.length ?? 0;
    // The device keeps how many rows there were. If the answer has as many, there are no more.
    await salesStorage.set('lengthPrev', known);
    // Every answer has all rows from the first one on. A product that is sought by its code may stand far down: asking
    // for twice as many each time finds it in a few calls.
    setCountPagination(countPagination + (isCode ? known : itemsPerPage));
    await figures.update();
    // The user has gone on meanwhile, or searches: other rows are on their way.
    if (latestQuestion.current !== asked) return true;
    const { responseStatus, sales: after } = currentSales[context];
    if (!responseStatus) {
      notify('error', 'Não foi possível carregar mais produtos. Tente novamente.');
      return false;
    }
    const before = await salesStorage.get('lengthPrev');
    if (after?.length === before) setExhausted(asked);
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

/**
 * Has the service search for a text that is long enough, once the user pauses. Gives the text that it was asked for.
 */
function useServerSearch(text: string, ask: () => unknown): string {
  const [asked, setAsked] = useState('');
  const search = useEffectEvent(ask);
  useEffect(() => {
    if (text.length < SHORTEST_SEARCH) {
      setAsked('');
      return;
    }
    const timer = setTimeout(() => setAsked(text), DEBOUNCE_MS);
    return () => clearTimeout(timer);
  }, [text]);
  useEffect(() => {
    if (asked) search();
  }, [asked]);
  return asked;
}
