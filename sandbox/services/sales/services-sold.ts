import { createEan13 } from '../../group/document-numbers';
import { DAY_MS, startOfStoreDay } from '../../server/dates';
import { createRandom } from '../../server/random';
import { roundToCents } from '../../server/round-to-cents';
import type { Service, ServiceRequest } from '../../server/service';
import { TAGS } from './sales';
import { type SalesStore, salesStores } from './sales-stores';

/** Services that are sold together with a product, for a share (`rate`) of its price. */
const SERVICES = [
  { id: 'GE', name: 'GARANTIA ESTENDIDA', rate: 0.14 },
  { id: 'GEO', name: 'GARANTIA ESTENDIDA + OXIDAÇÃO', rate: 0.19 },
  { id: 'FR', name: 'FURTO E ROUBO', rate: 0.12 },
  { id: 'DA', name: 'DANOS ACIDENTAIS', rate: 0.09 },
  { id: 'INST', name: 'MONTAGEM E INSTALAÇÃO', rate: 0.05 },
  { id: 'Combo Casa', name: 'COMBO', rate: 0.07 },
];

/** A line reads: department | article | price. */
const GOODS = `
ELETRONICOS | SMARTPHONE 128GB | 1499
ELETRONICOS | SMARTPHONE 256GB | 2299
ELETRONICOS | FONE SEM FIO | 249
ELETRONICOS | TV LED 43 POLEGADAS | 1799
ELETRONICOS | TV LED 55 POLEGADAS | 2599
ELETRONICOS | CAIXA DE SOM PORTATIL | 399
CASA | FOGAO 4 BOCAS | 899
CASA | GELADEIRA FROST FREE 375L | 2899
CASA | MICRO-ONDAS 30L | 649
CASA | FRITADEIRA SEM OLEO 4L | 379
CASA | LAVADORA 12KG | 1899
CASA | VENTILADOR DE COLUNA | 229`;
const BRANDS = ['VOLTANA', 'KASAMIX', 'ORBEL', 'TERMOLAR'];

const goods = GOODS.trim()
  .split('\n')
  .flatMap((line, row) => {
    const [department = '', article, price] = line.split(' | ');
    return BRANDS.map((brand, index) => ({
      department,
      name: `${article} ${brand}`,
      price: Math.round(Number(price) * (0.9 + index * 0.08)) - 0.1,
      sku: 7_000_101 + row * 10 + index,
    }));
  });

/** For the screens' empty state. */
const STORE_WITHOUT_SERVICES = 'B070';

/** What a store sells on a usual day. `time` goes from 0, midnight, to 1, the present. */
function getDailySales({ store }: SalesStore) {
  if (store.id === STORE_WITHOUT_SERVICES) return [];
  return SERVICES.flatMap((service) =>
    goods.flatMap((product) => {
      const random = createRandom(`services ${store.id}/${service.id}/${product.sku}`);
      const isSold = random.chance(0.85);
      return isSold
        ? [{ service, product, qtdy: random.chance(0.2) ? 2 : 1, time: random.next() }]
        : [];
    }),
  );
}

interface SalesQuery {
  filter: { 'sale_metadata._storeCode': number | null; sales_date: { $gte: number } };
  paginate?: { skip: number; limit: number };
}

const findSalesStore = ({ world, body }: ServiceRequest) =>
  salesStores(world).find(
    ({ number }) => number === (body as SalesQuery).filter['sale_metadata._storeCode'],
  );

function findSales(request: ServiceRequest) {
  const { world, body } = request;
  const { sales_date } = (body as SalesQuery).filter;
  const salesStore = findSalesStore(request);
  const now = world.clock.now();
  const today = startOfStoreDay(now).getTime();
  const [, year, month, day] = String(sales_date.$gte).match(/^(\d{4})(\d\d)(\d\d)$/) ?? [];
  // In the stores, the day begins at 3:00 UTC.
  const from = Date.parse(`${year}-${month}-${day}T03:00:00Z`);
  const days = Math.round((today - from) / DAY_MS) + 1;
  if (!salesStore || !(days > 0)) return [];
  return getDailySales(salesStore).map(({ service, product, qtdy, time }) => ({
    service,
    product,
    qtdy: qtdy * days,
    gross: roundToCents(qtdy * days * product.price * service.rate),
    productValue: qtdy * days * product.price,
    time: new Date(today + time * (now.getTime() - today)).toISOString(),
  }));
}

type Sale = ReturnType<typeof findSales>[number];

const getLastTime = (sales: Sale[]) =>
  sales
    .map(({ time }) => time)
    .sort()
    .at(-1) ?? '';

/**
 * A row for each service and department. Only the newest row of a service has `total_gross`, the value of all products
 * that were sold with a service.
 */
function salesByService(request: ServiceRequest) {
  const sales = findSales(request);
  const total = roundToCents(sales.reduce((sum, { productValue }) => sum + productValue, 0));
  const salesStore = findSalesStore(request);
  const groups = new Map<string, Sale[]>();
  for (const sale of sales) {
    const key = `${sale.service.id} ${sale.product.department}`;
    groups.set(key, [...(groups.get(key) ?? []), sale]);
  }
  return [...groups.values()].map((group) => {
    const service = group[0]?.service;
    const isLatest =
      getLastTime(group) === getLastTime(sales.filter((sale) => sale.service === service));
    return {
      service_id: service?.id,
      service_name: service?.name,
      gross: roundToCents(group.reduce((sum, { gross }) => sum + gross, 0)),
      qtdy: group.reduce((sum, { qtdy }) => sum + qtdy, 0),
      total_gross: isLatest ? total : 0,
      info: {
        _id: salesStore?.number,
        _name: `${salesStore?.store.NumeroLoja}-${salesStore?.store.Nome.toUpperCase()}`,
        _storeIdName: salesStore?.store.id,
        _lastUpdate: getLastTime(group),
      },
    };
  });
}

function salesByProduct(request: ServiceRequest) {
  const { skip, limit } = (request.body as SalesQuery).paginate ?? { skip: 0, limit: 50 };
  return findSales(request)
    .slice(skip, skip + limit)
    .map(({ service, product, gross, qtdy, time }) => ({
      service_id: service.id,
      service_name: service.name,
      gross,
      qtdy,
      info: {
        _materialName: product.name,
        _sku: String(product.sku),
        _ean: createEan13(`78900${product.sku}`),
        _urlImage: '',
        _tags: product.sku % 5 === 0 ? [TAGS.offer] : [TAGS.standard],
        _lastUpdate: time,
      },
    }));
}

/** Warranties and the like, by store. */
export const servicesSold: Service = {
  base: '/svc/services',
  withToken: { 'POST /daily/store': salesByService, 'POST /daily/material': salesByProduct },
};
