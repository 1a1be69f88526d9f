import { clock, sendRequest } from '@mobile/platform';
import { headerParam, numberIn } from '@mobile/sales-module';
import type { ServicesEnv } from '../env';
import { readServices, type ServiceRow } from '../figures/service-rows';
import { Endpoints } from './service';

interface Scope {
  store?: string | number;
  /** The month so far in place of the day. */
  isMonth: boolean;
}

const twoDigits = (number: number) => String(number).padStart(2, '0');

/** Which sales are asked for. The day begins by the device's clock. */
export function filterOf({ store, isMonth }: Scope) {
  const now = clock.now();
  const day = isMonth ? 1 : now.getDate();
  const from = `${now.getFullYear()}${twoDigits(now.getMonth() + 1)}${twoDigits(day)}`;
  return {
    'sale_metadata._storeCode': numberIn(store) ?? null,
    sales_date: { $gte: Number(from) },
  };
}

interface Answer {
  success: boolean;
  rows: ServiceRow[];
}

async function ask(envs: ServicesEnv, endpoint: string, body: object): Promise<Answer> {
  try {
    const url = `${envs.apiOnlineServices}/${endpoint}`;
    const { data } = await sendRequest({
      method: 'post',
      url,
      body,
      ...headerParam(envs.getToken),
    });
    return readServices(data);
  } catch {
    return { success: false, rows: [] };
  }
}

/** What one store has sold of each service. */
export const askStoreServices = (envs: ServicesEnv, scope: Scope) =>
  ask(envs, Endpoints.store, { filter: filterOf(scope) });

/** The products with which they were sold. */
export const askServiceProducts = (envs: ServicesEnv, scope: Scope, limit: number) =>
  ask(envs, Endpoints.product, { filter: filterOf(scope), paginate: { skip: 0, limit } });
