import { askForEach, readProduct, useLookUp } from '@mobile/feature-kit';
import { useProfile } from '@mobile/my-profile-source';
import {
  formatDate,
  type IProductCode,
  type IQidItem,
  type IQidPreCollection,
} from '@mobile/ondra-br-common-components';
import { clock } from '@mobile/platform';
import { useEffect, useState } from 'react';
import { rowKey } from './row-keys';

const codeOf = ({ ean, sku }: IQidItem): IProductCode =>
  ean ? { type: 'ean', value: ean } : { type: 'sku', value: sku };

/**
 * Looks up today's stock, since a movement may have waited on the phone for days. Gives a function that shows an item
 * with that stock. The movement itself doesn't change by it: the stock isn't sent to the ERP, and needs no saving.
 */
export function useStocks(movement?: IQidPreCollection): (item: IQidItem) => IQidItem {
  const Loja = useProfile().store?.Loja;
  const [stocks, setStocks] = useState<ReadonlyMap<number, string | undefined>>(new Map());
  const lookUp = useLookUp(async ({ from }) => {
    if (!movement?.PRODUTOS.length || !Loja) return;
    const found = await askForEach(from, movement.PRODUTOS, async (from, item) => {
      const product = await readProduct(from, Loja, codeOf(item), ({ description }) => {
        throw new Error(description);
      });
      return [rowKey(item), product.stockInventory] as const;
    });
    if (!found.length) throw new Error('No stock could be read');
    setStocks((before) => new Map([...before, ...found]));
  }, 'once a day');

  const begun = movement?.created_at;
  useEffect(() => {
    const isOfToday = !begun || begun === formatDate(clock.today(), 'DD/MM/YYYY');
    // The products of today were scanned with today's stock. It is looked up from tomorrow on.
    if (isOfToday) lookUp.follow();
    // Any older stock is looked up at once.
    else lookUp.resume(0);
  }, [begun, lookUp]);
  return (item) => {
    const key = rowKey(item);
    return stocks.has(key) ? { ...item, inStock: stocks.get(key) } : item;
  };
}
