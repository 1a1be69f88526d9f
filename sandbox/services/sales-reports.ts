import { banners } from '../group/banners';
import { findProductBySku, type Product } from '../group/products';
import { regions } from '../group/regions';
import { getStoreProduct, hasProduct, weeklySales } from '../group/store-products';
import { type Store, stores } from '../group/stores';
import { DAY_MS } from '../server/dates';
import { createRandom } from '../server/random';
import { roundToCents } from '../server/round-to-cents';
import type { Service, ServiceRequest } from '../server/service';
import type { World } from '../server/world';

const WEEKS = 8;

/** The banners in the order of their codes as sales organisations, which begin with 4000. */
const FIRST_ORGANISATION = 4000;
const ORGANISATIONS = ['Lavrento', 'Dorsavine', 'Quenby', 'Molvaney', 'Tessar', 'Vorn'];

/** Pharmacies put an "F" in front of the SKU. */
const parseProduct = (sku = '') => findProductBySku(sku.replace(/^F/, ''));

/** A sales week begins on a Monday. The first of a year follows on the last Sunday up to 1 January. */
function salesWeek(date: Date) {
  const daysSinceSunday = date.getUTCDay() || 7;
  const opening = Date.UTC(
    date.getUTCFullYear(),
    date.getUTCMonth(),
    date.getUTCDate() - daysSinceSunday,
  );
  const year = new Date(opening + 6 * DAY_MS).getUTCFullYear();
  const first = Date.UTC(year, 0, 1 - new Date(Date.UTC(year, 0, 1)).getUTCDay());
  return { year, week: (opening - first) / (7 * DAY_MS) + 1 };
}

function createWeek(world: World, store: Store, product: Product, weeksAgo: number) {
  const { year, week } = salesWeek(new Date(world.startedAt.getTime() - weeksAgo * 7 * DAY_MS));
  const random = createRandom(`${store.id}/${product.sku}/${year}/${week}`);
  const shelf = getStoreProduct(world, store, product);
  return {
    cod_material: String(product.sku),
    semana: week,
    ano: year,
    qt_venda: Math.round(weeklySales(store, product) * (0.6 + random.next() * 0.8)),
    vl_preco: Number(shelf.priceRegular),
    // The share of the price, not a percentage.
    vl_margem: Math.round(Number(shelf.marginRegular) * 10) / 1000,
    un_medida: product.unit,
  };
}

function listWeeks({ world, params }: ServiceRequest) {
  const store = stores(world).get(params.store ?? '');
  const product = parseProduct(params.sku);
  if (!store || !hasProduct(store, product)) return [];
  return Array.from({ length: WEEKS }, (_, i) => createWeek(world, store, product, i));
}

/** A row for each store that sells the product: a region has several of them. */
function listRegions({ world, params }: ServiceRequest) {
  const banner = banners.find(
    ({ name }) => name === ORGANISATIONS[Number(params.code) - FIRST_ORGANISATION],
  );
  const product = parseProduct(params.sku);
  if (!banner || !product) return [];
  return [...stores(world).values()]
    .filter((store) => store.flag_id === banner.id && hasProduct(store, product))
    .map((store) => {
      const { qt_venda, vl_preco, vl_margem, cod_material } = createWeek(world, store, product, 0);
      // The app asks for the last four weeks.
      const quantity = qt_venda * 4;
      const net = quantity * vl_preco;
      return {
        des_regional: regions.find(({ id }) => id === store.region_id)?.name,
        cod_material,
        qt_venda: quantity,
        vl_preco,
        vl_vendaliquida: roundToCents(net),
        vl_custo: roundToCents(net * (1 - vl_margem)),
      };
    });
}

/** What was sold of a product: by week in one store, and by region in one banner (`flag`). */
export const salesReports: Service = {
  base: '/svc/bi',
  withToken: {
    'GET /v1/weekSale/:login/:sku/:store': listWeeks,
    'GET /v1/flagSale/:login/:sku/:code/:start/:end': listRegions,
  },
};
