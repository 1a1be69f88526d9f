import {
  defineClient,
  extractMessages,
  type IHttpResult,
  listOfRecords,
  NO_ANSWER,
  path,
  type ReadPermit,
  recordWithLists,
  type WritePermit,
} from '@mobile/platform';
import secrets from '@mobile/secrets';
import type { IInvoiceConsult, IInvoiceFinish, IInvoiceRefusal, IRefusalReason } from './records';

const apiKey = secrets.REACT_APP_RECEIVE_MERCHANDISE_API_KEY;
const service = defineClient({
  baseUrl: secrets.REACT_APP_MERCHANDISE_RECEIPT_API,
  auth: 'both',
  apiKey,
  via: 'shared',
});
const gateway = defineClient({
  baseUrl: secrets.BR_SAP_INTEGRATION,
  auth: 'apiKey',
  apiKey,
  via: 'shared',
});

const COMPANY_CODES = new Map([
  ['dorsavine', 'BR05'],
  ['tessar', 'BR07'],
]);

const DEFAULT_COMPANY_CODE = 'BR02';

/** The ERP's code of a company, by the name that an invoice gives it. */
const companyCode = (name?: string) =>
  COMPANY_CODES.get(String(name).toLowerCase()) ?? DEFAULT_COMPANY_CODE;

/** What only the screens need of a counted line: it is cached, but not sent with the finished count. */
const SCREEN_MEMBERS = [
  'attempts',
  'timeAddedList',
  'countIsLower',
  'reasonRecuse',
  'uncounted',
] as const;

function withoutScreenMembers(line: object): object {
  const sent: Record<string, unknown> = { ...line };
  for (const member of SCREEN_MEMBERS) delete sent[member];
  return sent;
}

const bodyOrEmpty = ({ status, data }: IHttpResult) => (status < 400 && data ? data : []);

function updateCache(this: WritePermit, hash: string, counted: object[]) {
  return service.post(this, '/update', { body: { hash, data: counted } });
}

function removeCache(this: WritePermit, hash: string) {
  return service.delete(this, path`/remove/${hash}`);
}

/**
 * The blind count of a supplier's invoice: people count without being told its quantities. The count so far lies in the
 * service's "cache", under a `hash`: the order's number followed by the invoice's.
 */
export default {
  async getRefuseInvoiceOptionsList(this: ReadPermit): Promise<IRefusalReason[]> {
    return bodyOrEmpty(await service.get(this, '/order/refusal/reason', { parse: listOfRecords }));
  },

  /** A list that holds the invoice. Empty when the invoice can't be read: `onFailure` is called then. */
  async getInvoiceDetails(
    this: ReadPermit,
    store: string,
    codeOrder: string,
    codeNF: string,
    onFailure?: () => void,
  ): Promise<IInvoiceConsult[]> {
    const params = { centerCode: store, invoiceNumber: codeNF, purchaseNumber: codeOrder };
    const parse = recordWithLists('message', 'details', 'items');
    const { status, data } = await service.postQuery(this, '/order/consult', {
      body: { params },
      parse,
    });
    if (status >= 400) onFailure?.();
    return status < 400 && data ? [data] : [];
  },

  /**
   * An empty list after a failure. `onNoAnswer` is called when no answer comes: the invoice may be refused all the
   * same.
   */
  async handleInvoiceRefusal(
    this: WritePermit,
    refusal: IInvoiceRefusal,
    onNoAnswer?: () => void,
  ): Promise<unknown> {
    const answer = await service.post(this, '/order/refusal', {
      body: { ...refusal, companyCode: companyCode(refusal.companyCode) },
      isOnceOnly: true,
    });
    if (answer.status === NO_ANSWER) onNoAnswer?.();
    return bodyOrEmpty(answer);
  },

  /** The message is "success", or the reason why the invoice isn't finished. */
  async handleFinalizeInvoice(
    this: WritePermit,
    finish: IInvoiceFinish,
  ): Promise<{ message: string; status: number }> {
    const { status, message, response } = await service.post(this, '/order/finish', {
      body: {
        ...finish,
        companyCode: companyCode(finish.companyCode),
        function: 'finish',
        NfDetail: finish.NfDetail?.map(withoutScreenMembers),
      },
      isOnceOnly: true,
    });
    // `response` is a refusal's answer. A bare text may be the page of a proxy, and is not shown.
    const reason = typeof response?.data === 'string' ? [] : extractMessages(response?.data);
    return { message: reason.join(' ') || message, status };
  },

  /** Stores the first count of an invoice. `updateCache` replaces it. */
  saveCache(this: WritePermit, hash: string, counted: object[]) {
    return service.post(this, '/store', { body: { hash, data: counted } });
  },

  updateCache,

  /**
   * The count so far, empty when none is stored. Nothing when the service can't tell: the caller then must write no
   * list, since an empty one would wipe the count.
   */
  async getCache<Counted = object>(this: ReadPermit, hash: string): Promise<Counted[] | undefined> {
    const { status, data } = await service.get(this, path`/find/${hash}`);
    if (status >= 400) return undefined;
    return data === '' ? [] : listOfRecords(data?.data);
  },

  /** Status 400 with "Data not found" when nothing was stored. */
  removeCache,

  /** Stores what is left after products were removed, in one call: a lost connection then can't lose the rest. */
  keepInCache(this: WritePermit, hash: string, remaining: object[]): Promise<IHttpResult> {
    return remaining.length
      ? updateCache.call(this, hash, remaining)
      : removeCache.call(this, hash);
  },

  /** Nothing when the gateway can't tell. */
  async canResetNF(this: ReadPermit, userAd: string): Promise<boolean | undefined> {
    const { status, data } = await gateway.postQuery(this, '/v1/permissions', {
      // In the ERP, this transaction stands for the right to reset a count.
      body: { user_ad: userAd, transactions: ['ZVTRA_MONI_ENTRADA'] },
    });
    return status < 400 ? data?.permissions?.[0]?.hasPermission : undefined;
  },
};
