import { defineClient, isRecord, listOfRecords, path, type ReadPermit } from '@mobile/platform';
import secrets from '@mobile/secrets';
import { bodyOrThrow } from './body-or-throw';
import type { IUserDiscounts } from './records';

const service = defineClient({
  baseUrl: secrets.REACT_APP_DISCOUNT_API_ENDPOINT,
  auth: 'bearer',
  via: 'shared',
});

/** The service may leave one of the two lists out. Whoever has neither gets a record without content, or no body. */
function parseDiscounts(body: unknown) {
  const lists = isRecord(body) ? body : {};
  const discounts = listOfRecords(lists.discounts);
  const sales = listOfRecords(lists.sales);
  const isEmpty = body === '' || (isRecord(body) && !Object.values(body).some(Boolean));
  if (!discounts && !sales && !isEmpty) return undefined; // the call then fails
  return { discounts: discounts ?? [], sales: sales ?? [] };
}

/** What an employee may spend at a discount, and what they have bought so. A failure throws. */
export default {
  /** Does nothing: modules that are built elsewhere call it. */
  async boot(): Promise<void> {},

  getByCpf(this: ReadPermit, cpf: string): Promise<IUserDiscounts> {
    return bodyOrThrow(service.get(this, path`/getByCpf/${cpf}`, { parse: parseDiscounts }));
  },
};
