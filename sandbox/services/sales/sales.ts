import { regions } from '../../group/regions';
import { getPictureUrl } from '../../group/store-products';
import type { Service, ServiceRequest } from '../../server/service';
import type { World } from '../../server/world';
import { type Comparison, getPeriods, sumByGroup } from './figures';
import { getSalesLines, type SalesLine } from './sales-lines';
import { type SalesStore, salesStores } from './sales-stores';
import { getUserLists, listRoutes } from './user-lists';

interface SalesFilter extends Comparison {
  uf?: string[];
  /** Only stores that were open last year, too. */
  hasSameStore?: boolean;
  /** Only this way of selling, such as "pdv" for the till. */
  invoice?: string;
}

const asList = (value: unknown): unknown[] => (Array.isArray(value) ? value : [value]);

function findLines(
  world: World,
  { uf, hasSameStore, invoice }: SalesFilter,
  includes: (salesStore: SalesStore) => boolean,
): SalesLine[] {
  return salesStores(world)
    .filter((salesStore) => includes(salesStore) && (!uf || uf.includes(salesStore.store.UF)))
    .flatMap(getSalesLines)
    .filter(
      (line) =>
        (!invoice || line.type === invoice) && (!hasSameStore || line.unitsPerDayLastYear > 0),
    );
}

/** Whose sales a row adds up. */
type Level = 'flag' | 'region' | 'store';

const levels: Record<
  Level,
  { bodyKey: string; id(salesStore: SalesStore): number; info(salesStore: SalesStore): object }
> = {
  flag: {
    bodyKey: 'flagId',
    id: ({ store }) => store.flag_id,
    info: ({ store }) => ({ _id: store.flag_id, _name: store.flag_flag.toUpperCase() }),
  },
  region: {
    bodyKey: 'regionId',
    id: ({ salesRegionId }) => salesRegionId,
    info: ({ store, salesRegionId }) => ({
      _id: salesRegionId,
      _name: regions.find(({ id }) => id === store.region_id)?.name.toUpperCase(),
    }),
  },
  store: {
    bodyKey: 'storeId',
    id: ({ number }) => number,
    info: ({ store, number, salesRegionId }) => ({
      _id: number,
      _name: `${store.NumeroLoja}-${store.Nome.toUpperCase()}`,
      _storeIdName: store.id,
      _flagId: store.flag_id,
      _regionId: salesRegionId,
    }),
  },
};

/** The stores of the ids in a request: banner, region and store must all fit. Without any id, it is every store. */
const matchesIds = (body: Record<string, unknown>) => (salesStore: SalesStore) =>
  Object.values(levels).every(
    ({ bodyKey, id }) => !(bodyKey in body) || asList(body[bodyKey]).includes(id(salesStore)),
  );

const salesByLevel =
  (level: Level) =>
  ({ world, body }: ServiceRequest) => {
    const { id, info } = levels[level];
    const lines = findLines(world, body, matchesIds(body));
    return sumByGroup(
      lines,
      getPeriods(world, body),
      ({ salesStore }) => id(salesStore),
      ({ salesStore }) => info(salesStore),
    );
  };

const sectorInfo = ({ section: { sector } }: SalesLine) => ({
  _sectorId: sector.id,
  _sectorName: sector.name,
});

/** The sectors of one banner, region or store; or all of these for one sector. */
const salesBySector =
  (level: Level) =>
  ({ world, body }: ServiceRequest) => {
    const lines = findLines(world, body, matchesIds(body));
    const periods = getPeriods(world, body);
    if (!body.sectorId) {
      return sumByGroup(lines, periods, ({ section }) => section.sector.id, sectorInfo);
    }
    const { id, info } = levels[level];
    return sumByGroup(
      lines.filter(({ section }) => asList(body.sectorId).includes(section.sector.id)),
      periods,
      ({ salesStore }) => id(salesStore),
      (line) => ({ ...info(line.salesStore), _sectorName: line.section.sector.name }),
    );
  };

const salesBySection = ({ world, body }: ServiceRequest) =>
  sumByGroup(
    findLines(world, body, matchesIds(body)).filter(({ section }) =>
      asList(body.sectorsIds).includes(section.sector.id),
    ),
    getPeriods(world, body),
    ({ section }) => section.id,
    (line) => ({
      ...sectorInfo(line),
      _sectionId: line.section.id,
      _sectionName: line.section.name,
    }),
  );

/** The service's codes for products. OF3 is a kind of offer; "returned" means that customers brought some back. */
export const TAGS = { standard: 0, of3: 1, offer: 2, inactive: 4, returned: 6 };
const TAGS_BY_TRAIT: Partial<Record<string, number[]>> = {
  inactive: [TAGS.inactive],
  onOffer: [TAGS.standard, TAGS.offer],
  offerSwitchedOff: [TAGS.returned], // some product must be, no matter which
};

const createProductInfo =
  (world: World) =>
  ({ product, salesStore }: SalesLine) => ({
    _materialName: product.name.toUpperCase(),
    _sku: String(product.sku),
    ...(product.ean && { _ean: String(product.ean) }),
    _unit: product.unit,
    _urlImage: product.trait === 'withoutPicture' ? '' : getPictureUrl(world, product),
    _tags: TAGS_BY_TRAIT[product.trait ?? ''] ?? [product.sku % 7 === 0 ? TAGS.of3 : TAGS.standard],
    // Which system knows the product.
    _idIntegration: salesStore.store.erp === 'sap' ? 1 : 2,
  });

function sortAndPaginate<Row extends ReturnType<typeof sumByGroup>[number]>(
  rows: Row[],
  { sort, paginate }: PageQuery,
) {
  const [[key, direction] = ['net', -1]] = Object.entries(sort ?? {});
  const getSortValue = ({ info, indicators }: Row) =>
    key.startsWith('sale_metadata')
      ? (info as { _materialName?: string })._materialName
      : indicators.today[key as 'net'];
  const sorted = rows.sort((a, b) => {
    const [first = 0, second = 0] = [getSortValue(a), getSortValue(b)];
    return first === second ? 0 : first > second ? direction : -direction;
  });
  return sorted.slice(paginate.skip, paginate.skip + paginate.limit);
}

interface PageQuery {
  sort?: Record<string, number>;
  paginate: { skip: number; limit: number };
}

/** What the app's queries filter by, and where a line has it. */
const FILTER_FIELDS: Record<string, (line: SalesLine) => unknown> = {
  'sale_metadata._flagId': ({ salesStore }) => salesStore.store.flag_id,
  'sale_metadata._regionId': ({ salesStore }) => salesStore.salesRegionId,
  'sale_metadata._storeCode': ({ salesStore }) => salesStore.number,
  'sale_metadata._sectorId': ({ section }) => section.sector.id,
  'sale_metadata._sectionId': ({ section }) => section.id,
  'invoice_metadata._type': ({ type }) => type,
};

function salesByProduct({ world, body }: ServiceRequest) {
  const { 'sale_metadata._materialName': name, ...filter } = body.filter;
  const pattern = name && new RegExp(name.$regex, name.$options);
  const conditions = Object.entries(filter);
  const lines = findLines(world, {}, () => true).filter(
    (line) =>
      conditions.every(([key, value]) => FILTER_FIELDS[key]?.(line) === value) &&
      (!pattern || pattern.test(line.product.name)),
  );
  const rows = sumByGroup(
    lines,
    getPeriods(world, body),
    ({ product }) => product.sku,
    createProductInfo(world),
  );
  return sortAndPaginate(rows, body);
}

function salesOfUserList({ world, body, user }: ServiceRequest) {
  const list = getUserLists(world, user).find(({ hash }) => hash === body.hash);
  const skus = new Set(list?.material_list.map(({ sku }) => Number(sku)));
  const lines = findLines(world, {}, matchesIds(body)).filter(({ product }) =>
    skus.has(product.sku),
  );
  const rows = sumByGroup(
    lines,
    getPeriods(world, body),
    ({ product }) => product.sku,
    createProductInfo(world),
  );
  return sortAndPaginate(rows, body);
}

/** What is sold today, from the whole group down to one product in one store. */
export const sales: Service = {
  base: '/svc/sales/v1/br',
  withToken: {
    'POST /daily/flag': salesByLevel('flag'),
    'POST /daily/region': salesByLevel('region'),
    'POST /daily/store': salesByLevel('store'),
    'POST /daily/sectorFlag': salesBySector('flag'),
    'POST /daily/sectorRegion': salesBySector('region'),
    'POST /daily/sectorStore': salesBySector('store'),
    'POST /daily/sectionFlag': salesBySection,
    'POST /daily/sectionRegion': salesBySection,
    'POST /daily/sectionStore': salesBySection,
    'POST /daily/materialFlag': salesByProduct,
    'POST /daily/materialRegion': salesByProduct,
    'POST /daily/materialStore': salesByProduct,
    'POST /user-list/listDetail': salesOfUserList,
    ...listRoutes,
  },
};
