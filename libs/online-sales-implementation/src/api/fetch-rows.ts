import {
  buildBody,
  FAILED_ROWS,
  parseRows,
  type RequestName,
  type Rows,
  type SalesArguments,
  type SalesEnv,
  salesRequests,
} from '@mobile/sales-module';
import { callSales, Endpoints } from './service';

/**
 * Fetches figures. A failed call gives `FAILED_ROWS`. It raises only when the stores of a store manager are wanted, and
 * the user's access names none (`storesId`): nothing is sent then.
 */
export async function fetchSalesRows(name: RequestName, args: SalesArguments): Promise<Rows> {
  const { endpoint } = salesRequests[name];
  const body = buildBody(name, args);
  return postForRows(endpoint, args.envs, body);
}

/** Sends a query to one of the service's paths. A failed call gives `FAILED_ROWS`. */
export async function postForRows(
  endpoint: keyof typeof Endpoints,
  envs: SalesEnv,
  body: object,
): Promise<Rows> {
  try {
    return parseRows((await callSales({ envs, endpoint: Endpoints[endpoint] }, body)).data);
  } catch {
    return FAILED_ROWS;
  }
}
