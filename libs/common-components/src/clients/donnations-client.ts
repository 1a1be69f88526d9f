import {
  clock,
  DAY_MS,
  defineClient,
  type IHttpResult,
  listOfRecords,
  parseMembers,
  parseNumber,
  parseRows,
  path,
  type ReadPermit,
  type WritePermit,
} from '@mobile/platform';
import secrets from '@mobile/secrets';
import type { IBeneficiary, IDonnation, IDonnationSummary, IDonnationType } from './records';

/** Every member becomes a text. */
const donations = parseRows<IDonnationSummary>({});

const service = defineClient({
  baseUrl: `${secrets.BR_SAP_INTEGRATION}/v1/donnation`,
  auth: 'bearer',
  via: 'shared',
});

export default {
  /** The order types that the user may issue. */
  checkTypeOrder(this: ReadPermit, login: string): Promise<IHttpResult<IDonnationType[]>> {
    return service.get(this, path`/checkTypeOrder/${login}`, { parse: listOfRecords });
  },

  /** By the institution's CPF or CNPJ, digits only. */
  findBeneficiary(this: ReadPermit, cpfCnpj: string): Promise<IHttpResult<IBeneficiary>> {
    return service.get(this, path`/findBeneficiary/${cpfCnpj}`, {
      parse: parseMembers<IBeneficiary>({}),
    });
  },

  /** The donations of the last 30 days. */
  listDonnations(this: ReadPermit, store: string): Promise<IHttpResult<IDonnationSummary[]>> {
    const endDate = clock.today();
    const startDate = new Date(endDate.getTime() - 30 * DAY_MS);
    return service.postQuery(this, '/listDonnations', {
      body: { store, startDate, endDate },
      parse: donations,
    });
  },

  /** The ERP keeps a donation as a sale: this gives the sale's number. */
  create(this: WritePermit, donnation: IDonnation): Promise<IHttpResult<string | number>> {
    const products = donnation.products.map((product) => ({
      ...product,
      // Null goes out where there is no number; undefined would drop the member from the JSON.
      quantity: parseNumber(product.quantity) ?? null,
    }));
    return service.post(this, '/create', { body: { ...donnation, products }, isOnceOnly: true });
  },
};
