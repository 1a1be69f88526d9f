import { type SalesArguments, useSalesQuery } from '@mobile/sales-module';
import { fetchProductsByStoreAndSector, fetchStoreSalesByStores } from '../api/services-sold';
import type { ServicesEnv } from '../env';
import { productsKey, servicesKey } from './keys';

interface RequestArguments extends Partial<Pick<SalesArguments, 'filters' | 'filterType'>> {
  envs: ServicesEnv;
  isMonth: boolean;
  /** Whether the figures are wanted yet. */
  trigger: boolean;
}

/**
 * Services of the first of these stores, for other apps. These call `mutate` after a change of what the cache key
 * leaves out, such as the period.
 */
export const useStoreSalesByStores = (args: RequestArguments & { storesId: string[] }) =>
  useSalesQuery({
    cacheKey: servicesKey(args.envs, args.storesId),
    isEnabled: args.trigger,
    fetcher: () => fetchStoreSalesByStores(args),
  });

/** The products, of all sectors, that a store's services were sold with. */
export const useProductSalesByStoreAndSector = (
  args: RequestArguments & {
    storeId: number;
    countPagination: number;
  },
) =>
  useSalesQuery({
    cacheKey: productsKey(args.envs, args.storeId),
    isEnabled: args.trigger,
    fetcher: () => fetchProductsByStoreAndSector(args),
  });
