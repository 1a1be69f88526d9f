import {
  defineClient,
  type IHttpResult,
  listOfRecords,
  path,
  type ReadPermit,
  type WritePermit,
} from '@mobile/platform';
import secrets from '@mobile/secrets';
import type { IAuditedItem, IAuditedItemInput, IAuditedItemUpdate } from './records';

const service = defineClient({
  baseUrl: secrets.REACT_APP_DB_ITEMS_AUDITED,
  auth: 'bearer',
  via: 'shared',
});

/** The products whose shelf price the users have audited. */
export default {
  create(this: WritePermit, item: IAuditedItemInput): Promise<IHttpResult<IAuditedItem>> {
    return service.post(this, '/create', { body: item, isOnceOnly: true });
  },

  /** The user's items, of all stores. */
  find(this: ReadPermit, username: string): Promise<IHttpResult<IAuditedItem[]>> {
    return service.get(this, path`/find/${username}`, { parse: listOfRecords });
  },

  /** `findById` and `findEanAuditedItemsOfDay` are for modules that are built elsewhere: this app has all from `find`. */
  findById(this: ReadPermit, id: string) {
    return service.get(this, path`/findById/${id}`);
  },

  findEanAuditedItemsOfDay(this: ReadPermit, username: string, ean: string) {
    return service.get(this, path`/find/${username}/${ean}`);
  },

  update(this: WritePermit, id: string, item: IAuditedItemUpdate) {
    return service.post(this, path`/update/${id}`, { body: item });
  },
};
