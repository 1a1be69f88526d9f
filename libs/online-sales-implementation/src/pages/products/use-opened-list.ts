import { useHandedList, useSales } from '@mobile/sales-module';
import { useEffect } from 'react';
import { path as root } from '../../path';
import type { ProductsView } from './products-view';

/** The user's list that is open. Until it has a place, its menu is what is waited for. */
export function useOpenedList({ isUserList, tabs }: ProductsView, id: string) {
  const list = useHandedList(isUserList);
  const { hashList, setHashList, currentSales, history } = useSales();

  useEffect(() => {
    if (list.hash && hashList !== list.hash) setHashList(list.hash);
  }, [list.hash, hashList, setHashList]);

  // The lists page leads here with a named id; the figures want the plain one of a place that the menu offers.
  const menu = currentSales[tabs];
  const first = menu.sales?.[0]?.info._id;
  const isNamed = isUserList && !/^\d+$/.test(id);
  useEffect(() => {
    if (isNamed && first !== undefined) history.replace(`${root}/products/customList/${first}`);
  }, [isNamed, first, history]);
  return { ...list, menu: isNamed ? menu : undefined };
}
