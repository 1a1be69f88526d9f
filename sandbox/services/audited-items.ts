import { people } from '../group/people';
import { productsOf } from '../group/products';
import { onShelf } from '../group/shelf';
import { type Store, stores } from '../group/stores';
import { minutesBefore, storeDay } from '../server/dates';
import { HttpError } from '../server/responses';
import type { Service } from '../server/service';
import { perWorld, type World } from '../server/world';
import { erpSku } from './gateway/codes';

type Flat = Record<string, unknown>;

/** The service takes an item flat, and gives it back in groups. */
function item(_id: string, given: Flat, createdAt: Date, options: Flat = {}) {
  const { STORE, MATNR, EAN11, MAKTX, URLIMAGEM, CURRENT, OLD, PRICE_DIVERGENCE, USER } = given;
  return {
    _id,
    product: { STORE, MATNR, EAN11, MAKTX, URLIMAGEM },
    prices: { CURRENT, OLD, PRICE_DIVERGENCE },
    options,
    infos: { USER, CREATE_AT: createdAt },
  };
}

/**
 * The tasks that each audit at the start has led to: labels to print (`EE`), restocking (`RG`), an expiry alert (`AV`).
 */
const RAISED: Flat[] = [{ TASK_EE: true }, {}, { TASK_RG: true, TASK_AV: true }, {}, {}];

function seeded(world: World, store: Store, login: string) {
  // The first products are left out, since tests scan those.
  return productsOf(store.id)
    .slice(60, 60 + RAISED.length)
    .map((product, i) => {
      const { longName, imageUrl, priceCurrent } = onShelf(world, store, product);
      const prices = { CURRENT: priceCurrent, OLD: priceCurrent, PRICE_DIVERGENCE: false };
      const about = { EAN11: String(product.ean), MATNR: erpSku(product), MAKTX: longName };
      return item(
        `${store.id}${i}`.toLowerCase().padStart(24, '0'),
        { STORE: store.id, URLIMAGEM: imageUrl, USER: login, ...about, ...prices },
        minutesBefore(world.startedAt, 40 + i * 600),
        RAISED[i],
      );
    });
}

/** All audits, the newest first. */
const items = perWorld((world) =>
  ['B031', 'B034'].flatMap((id) => {
    const store = stores(world).get(id);
    return store ? seeded(world, store, people(world).manager.login) : [];
  }),
);

/** For tests: what is there in a store by now. */
export const auditedIn = (world: World, storeId: string) =>
  items(world).filter(({ product }) => product.STORE === storeId);

const isBy = (login = '') => {
  const sought = login.toUpperCase();
  return ({ infos }: ReturnType<typeof item>) => String(infos.USER).toUpperCase() === sought;
};

/** The prices that people checked at the shelf. */
export const auditedItems: Service = {
  base: '/svc/audited',
  bearer: {
    'POST /create': ({ world, body }) => {
      const created = item(`a${items(world).length}`.padEnd(24, '0'), body, world.clock.now());
      items(world).unshift(created);
      return created;
    },
    'GET /find/:login': ({ world, params }) => items(world).filter(isBy(params.login)),
    'GET /find/:login/:ean': ({ world, params }) => {
      const today = storeDay(world.clock.now());
      return items(world)
        .filter(isBy(params.login))
        .filter(({ product }) => product.EAN11 === params.ean)
        .filter(({ infos }) => storeDay(infos.CREATE_AT) === today);
    },
    'GET /findById/:id': ({ world, params }) => items(world).find(({ _id }) => _id === params.id),
    'POST /update/:id': ({ world, params, body }) => {
      const found = items(world).find(({ _id }) => _id === params.id);
      if (!found) throw new HttpError(404, { message: 'Item not found' });
      const { UPDATE_AT, ...raised } = body;
      Object.assign(found.options, raised);
      return found;
    },
  },
};
