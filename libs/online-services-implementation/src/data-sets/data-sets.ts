import { type DataSets, numberIn, type SalesFacts } from '@mobile/sales-module';
import {
  fetchProductsByStoreAndSector,
  fetchStoreSalesByStores,
  filterOf,
} from '../api/services-sold';
import { env } from '../env';
import { newestFirst } from '../figures/service-rows';
import { productsKey, servicesKey } from './keys';

type Name = 'storeSalesByFlag' | 'productSalesByStore';

/** Products by store are what the products page shows; with the commercial view on only that of stores has them. */
const wantsProducts = ({ path, filters }: SalesFacts) =>
  path.includes('products') && (!filters.all.commercialMode || filters.all.visionType === 3);

/** One store's services, and the products that they were sold with. */
export const dataSets: DataSets<Name> = {
  names: ['storeSalesByFlag', 'productSalesByStore'],
  apart: ['productSalesByStore'],

  plan: (facts) => ({
    ...(facts.ids.store && { storeSalesByFlag: { store: facts.ids.store } }),
    ...(wantsProducts(facts) && {
      productSalesByStore: { store: numberIn(facts.ids.store) ?? null },
    }),
  }),

  pick: (_, context) =>
    (({ stores: 'storeSalesByFlag', productsByStore: 'productSalesByStore' }) as const)[
      context as 'stores'
    ],

  key: (name, { store }) =>
    name === 'storeSalesByFlag' ? servicesKey(env, [store]) : productsKey(env, store),

  question(name, ids, { comparation, countPagination }) {
    const store = ids.store as string | number;
    const asked = { envs: env, isMonth: comparation.month };
    const chosen = filterOf({ store, ...asked });
    if (name === 'productSalesByStore') {
      return {
        async send() {
          const given = { ...asked, storeId: store, countPagination };
          const { success, data: rows } = await fetchProductsByStoreAndSector(given);
          return { success, rows };
        },
        chosen,
        context: 'productsByStore',
      };
    }
    return {
      async send() {
        const { success, data } = await fetchStoreSalesByStores({ ...asked, storesId: [store] });
        return { success, rows: newestFirst(data) };
      },
      chosen,
      context: 'stores',
    };
  },
};
