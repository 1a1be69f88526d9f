import {
  defineClient,
  type IHttpResult,
  persistedStore,
  type ReadPermit,
  recordWithLists,
  type WritePermit,
} from '@mobile/platform';
import secrets from '@mobile/secrets';
import type { IDestinations, IMotives, IMovementLine, IQidPreCollection } from './records';
import { type IPreCollections, unsentByStore } from './unsent-by-store';

const key = '@qid';
const stored = persistedStore<IPreCollections<IQidPreCollection>>(key, { owner: 'store' });

const service = defineClient({
  baseUrl: `${secrets.BR_SAP_INTEGRATION}/v1/goods-movements`,
  auth: 'bearer',
  via: 'shared',
});

/** Goods movements: gathered on the device, then sent to the ERP. */
export default {
  ...stored,
  unsentOf: unsentByStore(stored),
  /** `key` and `collection` tell modules that are built elsewhere where the list lies on the device. */
  key,
  collection: { PRECOLLECTIONS: 'PRECOLLECTIONS' },

  getDestino(
    this: ReadPermit,
    body: { params: { IT_LOJAS: string[] } },
  ): Promise<IHttpResult<IDestinations>> {
    return service.postQuery(this, '/destination', {
      body,
      parse: recordWithLists('ET_DESTINOS', 'ET_DEPOSITOS'),
    });
  },

  /** The reasons to choose from for a destination. */
  getMotive(
    this: ReadPermit,
    body: { params: { IV_TIPO_MOV: string } },
  ): Promise<IHttpResult<IMotives>> {
    return service.postQuery(this, '/reasons', {
      body,
      parse: recordWithLists('IT_MOTIVOS'),
    });
  },

  /** After a status below 400, a `MENSAGEM` that begins with "erro" or "inválid" is a refusal. */
  create(
    this: WritePermit,
    body: { params: { IT_MAT_MOV: IMovementLine[] } },
  ): Promise<IHttpResult<{ ES_MENSAGEM?: { MENSAGEM?: string } }>> {
    return service.post(this, '/moved', { body, isOnceOnly: true });
  },
} as const;
