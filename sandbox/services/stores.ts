import { stores } from '../group/stores';
import { HttpError } from '../server/responses';
import type { Service } from '../server/service';

/** The stores of a banner, each within a record, and single ones without that. */
export const storeService: Service = {
  base: '/svc/store',
  withToken: {
    'GET /find/flagIdCrm': ({ world, query }) =>
      [...stores(world).values()]
        // `ids` is a single one.
        .filter(({ flag_idCrm }) => flag_idCrm === query.ids)
        .map((Loja) => ({ Loja })),
    'GET /find/store/:id': ({ world, params }) => {
      const store = stores(world).get(params.id ?? '');
      if (!store) throw new HttpError(404, { message: 'Store not found' });
      return store;
    },
  },
};
