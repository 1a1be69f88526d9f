import {
  defineClient,
  type HttpAnswer,
  HttpError,
  listOfRecords,
  parseRows,
  persistedStore,
  type ReadPermit,
  type WritePermit,
} from '@mobile/platform';
import secrets from '@mobile/secrets';
import { Api } from '@team_tovi/kelpa';
import type { INewVoucher, IVoucher, IVoucherType } from './records';

/** The vouchers that the approval page last loaded, with names and CPFs of customers. */
const stored = persistedStore<{ ITEMS: IVoucher[] }>('@exCurrency', { owner: 'person' });

/** All other members become texts. */
const vouchers = parseRows<IVoucher>({
  id: 'asSent',
  number: 'asSent',
  status: 'number',
  value: 'asSent',
  type_id: 'asSent',
  coins: 'asSent',
});

const service = defineClient({
  baseUrl: secrets.EXCHANGE_CURRENCY_API_URL,
  auth: 'bearer',
  via: 'bare',
  timeoutSeconds: 60,
});

/** After a failure, shows the `errorText`, if there is one, and gives `fallback`. */
async function bodyOr<Otherwise>(
  fallback: Otherwise,
  call: () => Promise<HttpAnswer>,
  errorText?: string,
) {
  try {
    return (await call()).data;
  } catch {
    if (errorText) notifyError(errorText);
    return fallback;
  }
}

const notifyError = (text: string) => Api.snackbar.error({ text, closable: true, duration: 5 });

/** Without an answer, or after a failure of the service itself, the work may have been done all the same. */
const isUnclear = (error: unknown) =>
  error instanceof HttpError && (!error.response || error.response.status >= 500);

/** Two dates are a period, a single one stands for its whole day in UTC, any other number for no limit. */
function periodOf(dates: Date[] = []) {
  const [initial, final] = dates.map((date) => date.toISOString());
  if (dates.length === 2) return { initial, final };
  const day = initial?.slice(0, 10);
  return dates.length === 1
    ? { initial: `${day}T00:00:00.000Z`, final: `${day}T23:59:59.000Z` }
    : {};
}

/** Vouchers for a customer's coins. No operation throws. */
export default {
  ...stored, // reads and stores the vouchers last loaded

  /** @param isQuiet whether the user hears nothing of a failure */
  getTypeVoucher(this: ReadPermit, flagId?: number, isQuiet = false): Promise<IVoucherType[]> {
    return bodyOr(
      [],
      () =>
        service.get(this, '/voucher/types', {
          query: { flagId: flagId || undefined },
          parse: listOfRecords,
        }),
      isQuiet ? undefined : 'Erro ao buscar tipo de vouchers e taxa de troca por voucher',
    );
  },

  /** Whether this customer can get a voucher of this type. Nothing if the service doesn't say. */
  async validCpf(
    this: ReadPermit,
    cpf: string,
    voucherType: string | number,
  ): Promise<boolean | undefined> {
    try {
      const body = { cpf, voucherType };
      return (await service.postQuery(this, '/user/valid-cpf', { body })).data;
    } catch (error) {
      return isUnclear(error) ? undefined : false;
    }
  },

  /** True once the voucher is issued, false after a refusal, nothing if that is unclear. */
  async createVoucher(this: WritePermit, voucher: INewVoucher): Promise<boolean | undefined> {
    try {
      const { data } = await service.post(this, '/voucher', { body: voucher, isOnceOnly: true });
      return data || undefined; // an empty answer says neither yes nor no
    } catch (error) {
      if (isUnclear(error)) return undefined;
      notifyError('Erro ao criar voucher, dados inválidos');
      return false;
    }
  },

  /**
   * Gives nothing when the vouchers can't be had.
   * @param imgs whether the service also sends pictures
   */
  getVouchers(
    this: ReadPermit,
    dataRange?: Date[],
    textSearch?: string,
    imgs = true,
    store?: string,
  ): Promise<IVoucher[] | undefined> {
    return bodyOr(undefined, () =>
      service.get(this, '/voucher', {
        query: {
          store: store || undefined,
          imgs: imgs || undefined,
          ...periodOf(dataRange),
          search: textSearch,
        },
        parse: vouchers,
      }),
    );
  },
};
