import { type Product, productWithEan, productWithSku } from '../group/products';
import { hasProduct, onShelf, weeklySales } from '../group/shelf';
import { type Store, stores } from '../group/stores';
import { HttpError } from '../server/responses';
import type { Service, ServiceRequest } from '../server/service';
import type { World } from '../server/world';
import { erpSku } from './gateway/codes';
import { storesAround } from './material';

function article(world: World, store: Store, product: Product) {
  const { longName, priceCurrent, stockInventory, basicUnit } = onShelf(world, store, product);
  return {
    SiteID: store.id,
    ArticleNumber: erpSku(product),
    Description: longName,
    Price: priceCurrent,
    Stock: stockInventory,
    Unit: basicUnit,
  };
}

/** The store and the product that an address such as "Articles(SiteID='B031',ArticleNumber='1000010')" names. */
function named({ world, params }: ServiceRequest) {
  const [, site = '', sku = ''] =
    /^Articles\(SiteID='(.*)',ArticleNumber='(.*)'\)$/.exec(params.article ?? '') ?? [];
  const store = stores(world).get(site);
  const product = productWithSku(sku);
  if (!store || !hasProduct(store, product))
    throw new HttpError(404, { error: { code: 'NOT_FOUND' } });
  return { store, product };
}

function search({ world, query }: ServiceRequest) {
  const [, site = '', ean = ''] =
    /^SiteID eq '(.*)' and Description eq '(.*)'$/.exec(query.$filter) ?? [];
  const store = stores(world).get(site);
  const product = productWithEan(ean);
  const results = store && hasProduct(store, product) ? [article(world, store, product)] : [];
  return { d: { __count: String(results.length), results } };
}

/** The ERP's products in its own query language, for phones only. */
export const erpArticles: Service = {
  base: '/svc/fiori',
  anonymous: {
    'GET /Articles': search,
    'GET /:article': (call) => {
      const { store, product } = named(call);
      return { d: article(call.world, store, product) };
    },
    'GET /:article/ToVenda': (call) => {
      const { store, product } = named(call);
      const Quantity = String(weeklySales(store, product));
      return { d: { results: [{ SiteID: store.id, ArticleNumber: erpSku(product), Quantity }] } };
    },
    'GET /:article/ToNeighbourStoreArticles': (call) => {
      const { store, product } = named(call);
      const around = storesAround(call.world, store, product);
      return { d: { results: around.map((it) => article(call.world, it, product)) } };
    },
  },
};
