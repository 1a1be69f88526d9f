import { findProductByEan, findProductBySku, type Product } from '../group/products';
import { getStoreProduct, hasProduct, weeklySales } from '../group/store-products';
import { type Store, stores } from '../group/stores';
import { HttpError } from '../server/responses';
import type { Service, ServiceRequest } from '../server/service';
import type { World } from '../server/world';
import { formatErpSku } from './gateway/codes';
import { findNeighbours } from './material';

function formatArticle(world: World, store: Store, product: Product) {
  const { longName, priceCurrent, stockInventory, basicUnit } = getStoreProduct(
    world,
    store,
    product,
  );
  return {
    SiteID: store.id,
    ArticleNumber: formatErpSku(product),
    Description: longName,
    Price: priceCurrent,
    Stock: stockInventory,
    Unit: basicUnit,
  };
}

/** The store and the product that an address such as "Articles(SiteID='B031',ArticleNumber='1000010')" names. */
function parseArticleUrl({ world, params }: ServiceRequest) {
  const [, site = '', sku = ''] =
    /^Articles\(SiteID='(.*)',ArticleNumber='(.*)'\)$/.exec(params.article ?? '') ?? [];
  const store = stores(world).get(site);
  const product = findProductBySku(sku);
  if (!store || !hasProduct(store, product))
    throw new HttpError(404, { error: { code: 'NOT_FOUND' } });
  return { store, product };
}

/** The service takes the bar code for the description. */
function search({ world, query }: ServiceRequest) {
  const [, site = '', ean = ''] =
    /^SiteID eq '(.*)' and Description eq '(.*)'$/.exec(query.$filter) ?? [];
  const store = stores(world).get(site);
  const product = findProductByEan(ean);
  const results = store && hasProduct(store, product) ? [formatArticle(world, store, product)] : [];
  return { d: { __count: String(results.length), results } };
}

/**
 * The ERP's products in its own query language, for phones only: browsers may not send the headers that it wants, which
 * aren't checked here. Only modules that are built elsewhere use it.
 */
export const erpArticles: Service = {
  base: '/svc/fiori',
  anonymous: {
    'GET /Articles': search,
    'GET /:article': (request) => {
      const { store, product } = parseArticleUrl(request);
      return { d: formatArticle(request.world, store, product) };
    },
    'GET /:article/ToVenda': (request) => {
      const { store, product } = parseArticleUrl(request);
      const Quantity = String(weeklySales(store, product));
      return {
        d: { results: [{ SiteID: store.id, ArticleNumber: formatErpSku(product), Quantity }] },
      };
    },
    'GET /:article/ToNeighbourStoreArticles': (request) => {
      const { store, product } = parseArticleUrl(request);
      const neighbours = findNeighbours(request.world, store, product);
      return { d: { results: neighbours.map((it) => formatArticle(request.world, it, product)) } };
    },
  },
};
