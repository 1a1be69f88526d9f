import type { SalesEnv } from '@mobile/sales-module';
import { Endpoints, Url } from '../api/service';
import type { ServicesEnv } from '../env';

/**
 * The cache keys of a store's services and products, each in the form that other apps know. They leave out the period:
 * `useFreshSales` notices a new one.
 */
export const servicesKey = (envs: SalesEnv, storesId: unknown[]) =>
  `${Url({ envs, endpoint: Endpoints.store })}:stores:${JSON.stringify(storesId)}`;

export const productsKey = ({ apiOnlineServices }: ServicesEnv, storeId: unknown) =>
  `${apiOnlineServices}/${Endpoints.product}:storeId:${JSON.stringify(storeId)}`;
