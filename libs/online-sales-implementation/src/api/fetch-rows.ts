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
 * A failed call gives `FAILED_ROWS`. Only where a store manager's access names no stores (`storesId`), it raises and
 * sends nothing.
 */
export async function fetchSalesRows(name: RequestName, args: SalesArguments): Promise<Rows> {
  const { endpoint } = salesRequests[name];
  const body = buildBody(name, args);
  return postForRows(endpoint, args.envs, body);
}

/** A failed call gives `FAILED_ROWS`. */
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
