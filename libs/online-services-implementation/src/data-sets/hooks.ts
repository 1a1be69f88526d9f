import { type SalesArguments, useSalesQuery } from '@mobile/sales-module';
import { fetchProductsByStoreAndSector, fetchStoreSalesByStores } from '../api/services-sold';
import type { ServicesEnv } from '../env';
import { productsKey, servicesKey } from './keys';

interface Asked extends Partial<Pick<SalesArguments, 'filters' | 'filterType'>> {
  envs: ServicesEnv;
  isMonth: boolean;
  /** Whether the figures are wanted yet. */
  trigger: boolean;
}

/** A store's services, for apps that build on this module (see `barrel.ts`). Its own screens go by the data sets. */
export const useStoreSalesByStores = (given: Asked & { storesId: string[] }) =>
  useSalesQuery(servicesKey(given.envs, given.storesId), given.trigger, () =>
    fetchStoreSalesByStores(given),
  );

/** The products that a store's services were sold with, for the same apps. */
export const useProductSalesByStoreAndSector = (
  given: Asked & { storeId: number; countPagination: number },
) =>
  useSalesQuery(productsKey(given.envs, given.storeId), given.trigger, () =>
    fetchProductsByStoreAndSector(given),
  );
