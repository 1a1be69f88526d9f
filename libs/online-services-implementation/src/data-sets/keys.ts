import type { SalesEnv } from '@mobile/sales-module';
import { Endpoints, Url } from '../api/service';
import type { ServicesEnv } from '../env';

/** What is held of a store stands under these. The period is no part of them: another one is asked for anew. */
export const servicesKey = (envs: SalesEnv, storesId: unknown[]) =>
  `${Url({ envs, endpoint: Endpoints.store })}:stores:${JSON.stringify(storesId)}`;

export const productsKey = ({ apiOnlineServices }: ServicesEnv, storeId: unknown) =>
  `${apiOnlineServices}/${Endpoints.product}:storeId:${JSON.stringify(storeId)}`;
