import {
  bodyOf,
  FAILED,
  questions,
  type RequestName,
  type Rows,
  readRows,
  type SalesArguments,
  type SalesEnv,
} from '@mobile/sales-module';
import { callSales, Endpoints } from './service';

/** Asks the service for figures. A failed call gives `FAILED`. Only a body that can't be made raises. */
export async function ask(name: RequestName, given: SalesArguments): Promise<Rows> {
  const { endpoint } = questions[name];
  const body = bodyOf(name, given);
  return post(endpoint, given.envs, body);
}

/** Sends a question to one of the service's paths. A failed call gives `FAILED`. */
export async function post(
  endpoint: keyof typeof Endpoints,
  envs: SalesEnv,
  body: object,
): Promise<Rows> {
  try {
    return readRows((await callSales({ envs, endpoint: Endpoints[endpoint] }, body)).data);
  } catch {
    return FAILED;
  }
}
