import {
  defineClient,
  type IHttpResult,
  type InsideAsk,
  type InsideWrite,
  isRecord,
  largeTexts,
  persistedStore,
  recordWithLists,
  rowsWithTypes,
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
 * The dates of a whole store are many. Among the small texts, all of them would be written anew with each letter that
 * somebody types.
 */
const held = persistedStore<{ COLLECTEDS: IBrigadeEntry[] }>('@validityBrigade', {
  of: 'store',
  place: largeTexts,
});

const service = defineClient({
  base: `${secrets.BR_SAP_INTEGRATION}/v1/validity-brigade`,
  auth: 'bearer',
  via: 'shared',
});

const readLists = recordWithLists({
  ET_LISTA: rowsWithTypes<Omit<IBrigadeEntry, 'SKU'>>({ DATA: 'asSent', HORA: 'asSent' }),
});

/** An answer that names no product says nothing about anybody's dates, and counts as none. */
function readAnswer(body: unknown) {
  const answer = readLists(body);
  return isRecord(answer) && answer.E_CODSAP ? answer : undefined;
}

type Written = Promise<IHttpResult<{ E_MESSAGE?: string }>>;

/** Expiry dates: those collected on this device, and the ERP's. */
export default {
  ...held,

  /** Changes the collected entries of all stores. */
  changeCollecteds: (edit: (entries: IBrigadeEntry[]) => IBrigadeEntry[]) =>
    held.change('COLLECTEDS', [], edit),

  getDataProduct(this: InsideAsk, params: IBrigadeQuestion): Promise<IHttpResult<IBrigadeAnswer>> {
    return service.ask(this, '/brigade/validate', { body: { params }, read: readAnswer });
  },

  insertValidity(this: InsideWrite, params: IBrigadeInsertion): Written {
    return service.post(this, '/brigade/insert', { body: { params }, isOnceOnly: true });
  },

  removeValidity(this: InsideWrite, params: IBrigadeRemoval): Written {
    return service.post(this, '/brigade/update', { body: { params }, isOnceOnly: true });
  },
};
