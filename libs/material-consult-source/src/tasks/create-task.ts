import { fetchOptional, posPrice } from '@mobile/feature-kit';
import type { IDizezuvuPrice, IProduct, IStore, ITask } from '@mobile/ondra-br-common-components';
import { hasStockAndLabelTasks, type RaiseOutcome, raiseTask } from '@mobile/task-kind';
import dayjs from 'dayjs';
import type { IProductLookup } from '../lookup/fetch-product';
import { getFreshProduct } from '../lookup/get-fresh-product';

/** Stock count, shelf refill, label, expiry alert. */
export type RaisableKind = 'ae' | 'rg' | 'ee' | 'av';

export interface NewTask {
  product: IProduct;
  /** What the tills charge. */
  dizezuvu?: IDizezuvuPrice;
  /** The tills' answer, while it is still to come. Until then `dizezuvu` has the ERP's prices. */
  pendingTillPrice?: Promise<IDizezuvuPrice | undefined>;
  /** The expiry date, for an alert. */
  validity?: Date;
  store?: IStore;
  /** The code of the page on which the task is raised. */
  origin: string;
  /** The label shows the offer's price even if the tills have switched the offer off. */
  withInactiveOffers?: boolean;
  /** How the page has looked the product up. A label may need its price again. */
  lookupParams?: IProductLookup['params'];
}

export interface CreatedTask {
  raised: RaiseOutcome;
  data?: ITask;
}

/** Gives `refused` where there can't be such a task. */
export async function createTask(kind: RaisableKind, task: NewTask): Promise<CreatedTask> {
  const { product, dizezuvu, pendingTillPrice, validity, store, origin, withInactiveOffers } = task;
  /** The product with its present stock or, if that can't be loaded in time, with the page's. */
  const withCurrentStock = async () => {
    const now = await fetchOptional(getFreshProduct({ product }, store, { fetchDizezuvu: false }));
    return now?.product ?? product;
  };
  switch (kind) {
    case 'ee': {
      // From here, stock counts can be raised in every store: only labels depend on it.
      if (!hasStockAndLabelTasks(store)) return { raised: 'refused' };
      const knownPrice = (pendingTillPrice && (await fetchOptional(pendingTillPrice))) ?? dizezuvu;
      // Prices of an earlier day are looked up again. If that fails, there is no label: the shelf would get an old one.
      const known = { product, dizezuvu: knownPrice };
      const fresh = await getFreshProduct(known, store, task.lookupParams);
      if (!fresh?.product) return { raised: 'failed' };
      const priceDizezuvu = posPrice(fresh.dizezuvu, { activeOnly: !withInactiveOffers }).toFixed(
        2,
      );
      const labelled = { ...fresh.product, priceDizezuvu };
      return raiseTask({ kind, product: labelled, data: { origin }, store });
    }
    case 'av': {
      if (!validity) return { raised: 'refused' };
      // At noon, the date is the same in all time zones of Brazil.
      const validityDate = `${dayjs(validity).format('YYYY-MM-DD')}T12:00:00`;
      return raiseTask({
        kind,
        product: await withCurrentStock(),
        data: { origin, validityDate },
        store,
      });
    }
    default:
      return raiseTask({ kind, product: await withCurrentStock(), data: { origin }, store });
  }
}
