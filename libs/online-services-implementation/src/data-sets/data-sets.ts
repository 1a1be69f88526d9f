import { type DataSets, parseWholeNumber } from '@mobile/sales-module';
import {
  buildFilter,
  fetchProductsByStoreAndSector,
  fetchStoreSalesByStores,
} from '../api/services-sold';
import { env } from '../env';
import { sortByLastSale } from '../figures/service-rows';
import { productsKey, servicesKey } from './keys';

/**
 * `storeSalesByFlag` has the services of one store. The name comes from the online sales, where it has the stores of a
 * banner.
 */
type DataSetName = 'storeSalesByFlag' | 'productSalesByStore';

/** One store's services, and the products, of all sectors, sold with them. */
export const dataSets: DataSets<DataSetName> = {
  names: ['storeSalesByFlag', 'productSalesByStore'],
  // As the apps expect that call `mutateAll`.
  excludedFromMutateAll: ['productSalesByStore'],

  find({ ids }, dataKey) {
    // Where the online sales list many stores, this module has what one store sold of each service.
    if (dataKey === 'stores' && ids.store) return ['storeSalesByFlag', { store: ids.store }];
    if (dataKey !== 'productsByStore') return undefined;
    // Other apps know a store's products by its number, and its services by the text in the address.
    return ['productSalesByStore', { store: parseWholeNumber(ids.store) ?? null }];
  },

  cacheKey: (name, { store }) =>
    name === 'storeSalesByFlag' ? servicesKey(env, [store]) : productsKey(env, store),

  createQuery(name, ids, { comparation: { month: isMonth }, countPagination }) {
    const store = ids.store as string | number;
    const request = { envs: env, isMonth };
    const filterKey = buildFilter({ store, ...request });
    if (name === 'productSalesByStore') {
      return {
        async fetchRows() {
          const productsRequest = { ...request, storeId: store, countPagination };
          const { success, data: rows } = await fetchProductsByStoreAndSector(productsRequest);
          return { success, rows };
        },
        filterKey,
        filtersContext: 'productsByStore',
      };
    }
    return {
      async fetchRows() {
        const { success, data } = await fetchStoreSalesByStores({ ...request, storesId: [store] });
        return { success, rows: sortByLastSale(data) };
      },
      filterKey,
      filtersContext: 'stores',
    };
  },
};
