import type { Person } from '../group/people';
import { type Store, stores } from '../group/stores';
import type { Service, ServiceRequest } from '../server/service';

const formatStore = ({ id, Nome, hojeInicio, hojeFim, ...store }: Store) => ({
  id,
  Nome,
  flag_id: store.flag_id,
  flag_name: store.flag_flag,
  region_id: store.region_id,
  region_name: store.region_description,
  hojeInicio,
  hojeFim,
});

/** Which stores somebody sees in a summary of the whole group, a banner, a region, or their own stores. */
const scopes: Record<string, (user: Person, store: Store) => boolean> = {
  all: () => true,
  flag: ({ directorFlags }, { flag_id }) => directorFlags.includes(flag_id),
  region: ({ managerRegions }, { region_id }) => managerRegions.includes(region_id),
  store: ({ managerStores, defaultStore }, { id }) =>
    id === defaultStore || managerStores.includes(id),
};

const listStores = (scope: string, { world, user }: ServiceRequest) =>
  [...stores(world).values()].filter((store) => scopes[scope]?.(user, store)).map(formatStore);

/** The stores that somebody may see. */
export const security: Service = {
  base: '/svc/security',
  withToken: {
    'GET /v1/stores/find/all': (request) => listStores('all', request),
    'GET /v1/stores/find/summary/:scope': (request) =>
      listStores(request.params.scope ?? '', request),
  },
};
