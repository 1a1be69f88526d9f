import { clock } from '@mobile/platform';
import {
  fetchFigures,
  headerParam,
  type ISalesResult,
  parseWholeNumber,
} from '@mobile/sales-module';
import type { ServicesEnv } from '../env';
import { parseServices, type ServiceRow } from '../figures/service-rows';
import { Endpoints } from './service';

interface ServicesFilter {
  store?: string | number;
  isMonth: boolean;
}

const twoDigits = (number: number) => String(number).padStart(2, '0');

/**
 * What a store has sold today, or since the first of the month, by the device's clock, which the screen goes by, too.
 * The service wants null where no store is known.
 */
export function buildFilter({ store, isMonth }: ServicesFilter) {
  const now = clock.now();
  const day = isMonth ? 1 : now.getDate();
  const from = `${now.getFullYear()}${twoDigits(now.getMonth() + 1)}${twoDigits(day)}`;
  return {
    'sale_metadata._storeCode': parseWholeNumber(store) ?? null,
    sales_date: { $gte: Number(from) },
  };
}

type Services = ISalesResult<ServiceRow[]>;

/** A failed call gives `success: false`, and doesn't raise. */
async function fetchServices(envs: ServicesEnv, endpoint: string, body: object): Promise<Services> {
  try {
    const url = `${envs.apiOnlineServices}/${endpoint}`;
    const { data } = await fetchFigures({
      method: 'post',
      url,
      body,
      ...headerParam(envs.getToken),
    });
    const { success, rows } = parseServices(data);
    return { success, data: rows };
  } catch {
    return { success: false, data: [] };
  }
}

interface ServicesRequest {
  envs: ServicesEnv;
  isMonth: boolean;
}

/** What a store has sold of each service. Only the online sales' call of this name takes several stores. */
export const fetchStoreSalesByStores = ({
  envs,
  isMonth,
  storesId: [store],
}: ServicesRequest & { storesId: ServicesFilter['store'][] }) =>
  fetchServices(envs, Endpoints.store, { filter: buildFilter({ store, isMonth }) });

/** The products, whatever their sector, that a store's services were sold with. */
export const fetchProductsByStoreAndSector = ({
  envs,
  isMonth,
  storeId: store,
  countPagination: limit,
}: ServicesRequest & { storeId: ServicesFilter['store']; countPagination: number }) =>
  fetchServices(envs, Endpoints.product, {
    filter: buildFilter({ store, isMonth }),
    paginate: { skip: 0, limit },
  });

/** Only tells by `success` whether the service answers, as other apps expect. */
export async function fetchStoreSalesByFlag({
  envs,
  storesId: [store],
}: Pick<ServicesRequest, 'envs'> & { storesId: ServicesFilter['store'][] }): Promise<Services> {
  const filter = { 'sale_metadata._storeCode': parseWholeNumber(store) ?? null };
  const { success } = await fetchServices(envs, Endpoints.store, { filter });
  return { success, data: [] };
}
