import {
  clock,
  DAY_MS,
  defineClient,
  type IHttpResult,
  parseRows,
  persistedStore,
  type ReadPermit,
  recordWithLists,
  type WritePermit,
} from '@mobile/platform';
import secrets from '@mobile/secrets';
import type { IOrderAnswer, IOrderItem, IOrderPreCollection, ISupplyInfo } from './records';
import { type IPreCollections, unsentByStore } from './unsent-by-store';

/**
 * Must stay below a week: for so long the device knows which orders were sent without an answer. Later it would offer
 * them as unsent.
 */
const DRAFT_TTL_MS = 3 * DAY_MS;

/** Old orders leave the device, since their figures are out of date. An order without a date stays. */
const isRecent = ({ created_at = '' }: IOrderPreCollection) =>
  !(clock.now().getTime() - Date.parse(created_at) > DRAFT_TTL_MS);

const stored = persistedStore<IPreCollections<IOrderPreCollection>>('@orderStore', {
  owner: 'store',
});

const service = defineClient({
  baseUrl: `${secrets.BR_SAP_INTEGRATION}/v1/order-store`,
  auth: 'bearer',
  via: 'shared',
});

/** All members but the SKU become texts. */
const supplies = parseRows<ISupplyInfo['ET_REL_ZRIS'][number]>({ MATNR: 'asSent' });

/** Orders of a store: gathered on the device by `unsentOf(storeId)`, then sent to the ERP. */
export default {
  ...stored,
  unsentOf: unsentByStore(stored, isRecent),
  /** Milliseconds from its first save, after which an order leaves the device, sent or not. */
  keptFor: DRAFT_TTL_MS,

  /** How a store plans and stocks products. SKUs have zeros in front up to 18 digits. */
  supplyInfo(
    this: ReadPermit,
    body: {
      stores: string[];
      products: { sku: string }[];
    },
  ): Promise<IHttpResult<ISupplyInfo>> {
    return service.postQuery(this, '/material/supply/info', {
      body,
      parse: recordWithLists({ ET_REL_ZRIS: supplies }),
    });
  },

  /** How a product gets to the store: "DIRETO LOJA", "DIRETISSIMO", "ESTOCADO" or another. */
  deliveryType(
    this: ReadPermit,
    body: {
      /** As the ERP wants it. */
      consult_tables: 'X';
      sku: string;
      store: string;
      /** `DISMM` of the supply answer. */
      type_mrp: string;
    },
  ): Promise<IHttpResult<{ E_DSTIPOENTREGA: string }>> {
    return service.postQuery(this, '/delivery/type', { body });
  },

  /** The items of one delivery type. */
  create(this: WritePermit, body: { items: IOrderItem[] }): Promise<IHttpResult<IOrderAnswer>> {
    return service.post(this, '/collection/create', { body, isOnceOnly: true });
  },
};
