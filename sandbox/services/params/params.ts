import type { Service } from '../../server/service';
import { addCompetitor, findCompetitors } from './competitors';

/** The competitors around a store, to which people add others. */
export const params: Service = {
  base: '/svc/params',
  withToken: {
    'GET /v1/params/:uf/:city/competitors': ({ world, params }) =>
      findCompetitors(world, params.uf ?? '', params.city ?? '').map(
        ({ _id, description, district }) => ({ _id, description, district }),
      ),
    'POST /v1/params/competitors': ({ world, body }) => addCompetitor(world, body),
  },
};
