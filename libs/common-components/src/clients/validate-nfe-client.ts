import {
  clock,
  defineClient,
  type IHttpResult,
  parseNumber,
  parseRows,
  type ReadPermit,
  recordWithLists,
  type WritePermit,
} from '@mobile/platform';
import secrets from '@mobile/secrets';
import type { INFeExit, INFeItem, INFeLookup, INFeReceiver } from './records';

const service = defineClient({
  baseUrl: `${secrets.BR_SAP_INTEGRATION}/v1/validate-nfe`,
  auth: 'bearer',
  via: 'shared',
});

/** When the invoice's goods have left, with the time as "HHmmss". */
const exits = parseRows<INFeLookup['ET_CHECK_SAIDA'][number]>({ HORA_SAIDA: 'time' });

/** The store's number: of four characters, the last three. */
function storeDigits(code: string | number): string {
  const text = String(code);
  return text.length === 4 ? text.slice(1) : text;
}

/** The ERP's code of a store, always with a "B": for "0031" it is "B031". Some invoices name no store. */
const storeCode = (code?: string | number) => code && `B${storeDigits(code)}`;

/**
 * What the items are worth, as the service wants it: with one decimal, and halves rounded up. `toFixed` first removes
 * the tiny errors of adding decimals.
 */
function totalOf(items: INFeItem[] = []): string {
  const total = items.reduce((sum, item) => sum + (parseNumber(item.VALOR_TOTAL) || 0), 0);
  return (Math.round(Number((total * 10).toFixed(6))) / 10).toFixed(1);
}

/** Lets the goods of an outgoing invoice leave the store. */
export default {
  storeCode,

  consultNFeByCode(
    this: ReadPermit,
    accessKey: string,
    login: string,
  ): Promise<IHttpResult<INFeLookup>> {
    return service.postQuery(this, '/validation/findByCode', {
      body: { params: { I_ACESS_KEY: accessKey, USUSEGLEITURA: login } },
      parse: recordWithLists({ ET_CHECK_SAIDA: exits }, 'ET_HEADER', 'ET_ITENS'),
    });
  },

  /** Tells the ERP that the goods leave. */
  validateNFe(this: WritePermit, documentNumber: string | number, login: string) {
    return service.post(this, '/validation/validateByCode', {
      body: { params: { DOCNUM: documentNumber, USUSAIDA: login } },
      isOnceOnly: true,
    });
  },

  /** Records who has taken the goods along, once they have left. */
  saveValidateNFe(this: WritePermit, invoice: INFeExit, receiver: INFeReceiver, username: string) {
    return service.post(this, '/create', {
      body: {
        store: storeCode(invoice.store),
        user: username,
        dateNfe: invoice.nfeDate,
        numberNfe: invoice.numNF,
        series: invoice.series,
        keyAccess: invoice.accessKey,
        totalPriceNfe: totalOf(invoice.productsNfe),
        client: invoice.nfeClient,
        receiver: receiver.nameClient,
        cpf: receiver.cpfClient,
        deliveryDate: clock.now(),
        products: invoice.productsNfe,
      },
      isOnceOnly: true,
    });
  },
};
