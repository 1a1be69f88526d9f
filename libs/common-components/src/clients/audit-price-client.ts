import { defineClient, type IHttpResult, path, recordsIfAny } from '@mobile/platform';
import secrets from '@mobile/secrets';
import type { IAuditedItem, IAuditedItemInput, IAuditedItemUpdate } from './records';

const service = defineClient({
  base: secrets.REACT_APP_DB_ITEMS_AUDITED,
  auth: 'bearer',
  via: 'shared',
});

export default {
  create: (item: IAuditedItemInput): Promise<IHttpResult<IAuditedItem>> =>
    service.post('/create', { body: item }),

  /** The user's items, of all stores. */
  find: (username: string): Promise<IHttpResult<IAuditedItem[]>> =>
    service.get(path`/find/${username}`, { read: recordsIfAny }),

  findById: (id: string) => service.get(path`/findById/${id}`),

  findEanAuditedItemsOfDay: (username: string, ean: string) =>
    service.get(path`/find/${username}/${ean}`),

  update: (id: string, item: IAuditedItemUpdate) =>
    service.post(path`/update/${id}`, { body: item }),
};
