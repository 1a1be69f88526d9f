import {
  defineClient,
  type IHttpResult,
  isRecord,
  largeTexts,
  parseRows,
  persistedStore,
  type ReadPermit,
  recordWithLists,
  type WritePermit,
} from '@mobile/platform';
import secrets from '@mobile/secrets';
import type {
  IBrigadeAnswer,
  IBrigadeEntry,
  IBrigadeInsertion,
  IBrigadeQuestion,
  IBrigadeRemoval,
} from './records';

/**
 * The expiry dates that users have collected in the store. Among the preferences, these thousands would be written
 * again with each letter that somebody types.
 */
const stored = persistedStore<{ COLLECTEDS: IBrigadeEntry[] }>('@validityBrigade', {
  owner: 'store',
  storage: largeTexts,
});

const service = defineClient({
  baseUrl: `${secrets.BR_SAP_INTEGRATION}/v1/validity-brigade`,
  auth: 'bearer',
  via: 'shared',
});

/** Day and time of an entry stay as the ERP sends them: they go back to it when the entry is removed. */
const parseLists = recordWithLists({
  ET_LISTA: parseRows<Omit<IBrigadeEntry, 'SKU'>>({ DATA: 'asSent', HORA: 'asSent' }),
});

/** An answer that names no product can't tell its expiry dates. It counts as no answer. */
function parseBrigadeAnswer(body: unknown) {
  const answer = parseLists(body);
  return isRecord(answer) && answer.E_CODSAP ? answer : undefined;
}

type Written = Promise<IHttpResult<{ E_MESSAGE?: string }>>;

/** Expiry dates: those collected on this device, and the ERP's. */
export default {
  ...stored,

  /** Changes the collected entries of all stores. */
  changeCollecteds: (edit: (entries: IBrigadeEntry[]) => IBrigadeEntry[]) =>
    stored.change('COLLECTEDS', [], edit),

  /** The expiry dates that the ERP has of a product. */
  getDataProduct(
    this: ReadPermit,
    body: { params: IBrigadeQuestion },
  ): Promise<IHttpResult<IBrigadeAnswer>> {
    return service.postQuery(this, '/brigade/validate', {
      body,
      parse: parseBrigadeAnswer,
    });
  },

  insertValidity(this: WritePermit, body: { params: IBrigadeInsertion }): Written {
    return service.post(this, '/brigade/insert', { body, isOnceOnly: true });
  },

  /** Removes an expiry date from the ERP, despite the address. */
  removeValidity(this: WritePermit, body: { params: IBrigadeRemoval }): Written {
    return service.post(this, '/brigade/update', { body, isOnceOnly: true });
  },
};
