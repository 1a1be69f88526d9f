import { people } from '../group/people';
import { getProductsOfStore } from '../group/products';
import { getStoreProduct } from '../group/store-products';
import { type Store, stores } from '../group/stores';
import { minutesBefore, storeDay } from '../server/dates';
import { HttpError } from '../server/responses';
import type { Service } from '../server/service';
import { perWorld, type World } from '../server/world';
import { formatErpSku } from './gateway/codes';

type Fields = Record<string, unknown>;

/** The service takes an item flat, and gives it back in groups. */
function createItem(_id: string, fields: Fields, createdAt: Date, options: Fields = {}) {
  const { STORE, MATNR, EAN11, MAKTX, URLIMAGEM, CURRENT, OLD, PRICE_DIVERGENCE, USER } = fields;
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
const CREATED_TASKS: Fields[] = [{ TASK_EE: true }, {}, { TASK_RG: true, TASK_AV: true }, {}, {}];

function seedItems(world: World, store: Store, login: string) {
  // The first products are left out, since tests scan those.
  return getProductsOfStore(store.id)
    .slice(60, 60 + CREATED_TASKS.length)
    .map((product, i) => {
      const { longName, imageUrl, priceCurrent } = getStoreProduct(world, store, product);
      const prices = { CURRENT: priceCurrent, OLD: priceCurrent, PRICE_DIVERGENCE: false };
      const fields = { EAN11: String(product.ean), MATNR: formatErpSku(product), MAKTX: longName };
      return createItem(
        `${store.id}${i}`.toLowerCase().padStart(24, '0'),
        { STORE: store.id, URLIMAGEM: imageUrl, USER: login, ...fields, ...prices },
        minutesBefore(world.startedAt, 40 + i * 600),
        CREATED_TASKS[i],
      );
    });
}

/** All audits. New ones come first. */
const items = perWorld((world) =>
  ['B031', 'B034'].flatMap((id) => {
    const store = stores(world).get(id);
    return store ? seedItems(world, store, people(world).manager.login) : [];
  }),
);

export const findAuditedItems = (world: World, storeId: string) =>
  items(world).filter(({ product }) => product.STORE === storeId);

const isByUser = (login = '') => {
  const upperCased = login.toUpperCase();
  return ({ infos }: ReturnType<typeof createItem>) =>
    String(infos.USER).toUpperCase() === upperCased;
};

/** The prices that people checked at the shelf. */
export const auditedItems: Service = {
  base: '/svc/audited',
  withToken: {
    'POST /create': ({ world, body }) => {
      const created = createItem(
        `a${items(world).length}`.padStart(24, '0'),
        body,
        world.clock.now(),
      );
      items(world).unshift(created);
      return created;
    },
    'GET /find/:login': ({ world, params }) => items(world).filter(isByUser(params.login)),
    'GET /find/:login/:ean': ({ world, params }) => {
      const today = storeDay(world.clock.now());
      return items(world)
        .filter(isByUser(params.login))
        .filter(({ product }) => product.EAN11 === params.ean)
        .filter(({ infos }) => storeDay(infos.CREATE_AT) === today);
    },
    'GET /findById/:id': ({ world, params }) => items(world).find(({ _id }) => _id === params.id),
    'POST /update/:id': ({ world, params, body }) => {
      const found = items(world).find(({ _id }) => _id === params.id);
      if (!found) throw new HttpError(404, { message: 'Item not found' });
      // All else says which tasks were made.
      const { UPDATE_AT, ...tasks } = body;
      Object.assign(found.options, tasks);
      return found;
    },
  },
};
