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

/** A failed call is an answer, too; only a question that can't be put raises. */
export async function ask(name: RequestName, given: SalesArguments): Promise<Rows> {
  const { endpoint } = questions[name];
  const body = bodyOf(name, given);
  return post(endpoint, given.envs, body);
}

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
