import { regions } from '../../group/places';
import { pictureOf } from '../../group/shelf';
import type { Service, ServiceRequest } from '../../server/service';
import type { World } from '../../server/world';
import { addUp, type Comparison, periodsOf } from './figures';
import { type Line, linesOf } from './lines';
import { type SalesStore, salesStores } from './places';
import { listRoutes, listsOf } from './user-lists';

interface Restriction extends Comparison {
  uf?: string[];
  /** Only stores that were open last year, too. */
  hasSameStore?: boolean;
  /** Only this way of selling, such as "pdv" for the till. */
  invoice?: string;
}

const asList = (value: unknown): unknown[] => (Array.isArray(value) ? value : [value]);

function linesFor(
  world: World,
  { uf, hasSameStore, invoice }: Restriction,
  isAsked: (place: SalesStore) => boolean,
): Line[] {
  return salesStores(world)
    .filter((place) => isAsked(place) && (!uf || uf.includes(place.store.UF)))
    .flatMap(linesOf)
    .filter((line) => (!invoice || line.type === invoice) && (!hasSameStore || line.before > 0));
}

/** Whose sales a row adds up: those of a banner (`flag`), a region or a store. */
type Owner = 'flag' | 'region' | 'store';

const owners: Record<
  Owner,
  { body: string; id(place: SalesStore): number; info(place: SalesStore): object }
> = {
  flag: {
    body: 'flagId',
    id: ({ store }) => store.flag_id,
    info: ({ store }) => ({ _id: store.flag_id, _name: store.flag_flag.toUpperCase() }),
  },
  region: {
    body: 'regionId',
    id: ({ region }) => region,
    info: ({ store, region }) => ({
      _id: region,
      _name: regions.find(({ id }) => id === store.region_id)?.name.toUpperCase(),
    }),
  },
  store: {
    body: 'storeId',
    id: ({ number }) => number,
    info: ({ store, number, region }) => ({
      _id: number,
      _name: `${store.NumeroLoja}-${store.Nome.toUpperCase()}`,
      _storeIdName: store.id,
      _flagId: store.flag_id,
      _regionId: region,
    }),
  },
};

/** The stores that a question's ids name: banner, region and store must all fit. Without any id, it is every store. */
const namedIn = (body: Record<string, unknown>) => (place: SalesStore) =>
  Object.values(owners).every(
    ({ body: name, id }) => !(name in body) || asList(body[name]).includes(id(place)),
  );

const ownersOf =
  (owner: Owner) =>
  ({ world, body }: ServiceRequest) => {
    const { id, info } = owners[owner];
    const lines = linesFor(world, body, namedIn(body));
    return addUp(
      lines,
      periodsOf(world, body),
      ({ place }) => id(place),
      ({ place }) => info(place),
    );
  };

const sectorInfo = ({ section: { sector } }: Line) => ({
  _sectorId: sector.id,
  _sectorName: sector.name,
});

/** The sectors of one owner, or the owners of one sector. */
const sectorsOf =
  (owner: Owner) =>
  ({ world, body }: ServiceRequest) => {
    const lines = linesFor(world, body, namedIn(body));
    const periods = periodsOf(world, body);
    if (!body.sectorId) {
      return addUp(lines, periods, ({ section }) => section.sector.id, sectorInfo);
    }
    const { id, info } = owners[owner];
    return addUp(
      lines.filter(({ section }) => asList(body.sectorId).includes(section.sector.id)),
      periods,
      ({ place }) => id(place),
      (line) => ({ ...info(line.place), _sectorName: line.section.sector.name }),
    );
  };

const sectionsOf = ({ world, body }: ServiceRequest) =>
  addUp(
    linesFor(world, body, namedIn(body)).filter(({ section }) =>
      asList(body.sectorsIds).includes(section.sector.id),
    ),
    periodsOf(world, body),
    ({ section }) => section.id,
    (line) => ({
      ...sectorInfo(line),
      _sectionId: line.section.id,
      _sectionName: line.section.name,
    }),
  );

/** The service's numbers for what is special about a product: switched off, on offer, brought back. */
const TAGS: Partial<Record<string, number[]>> = {
  inactive: [4],
  onOffer: [0, 2],
  offerSwitchedOff: [6],
};

const productInfo =
  (world: World) =>
  ({ product, place }: Line) => ({
    _materialName: product.name.toUpperCase(),
    _sku: String(product.sku),
    ...(product.ean && { _ean: String(product.ean) }),
    _unit: product.unit,
    _urlImage: product.trait === 'withoutPicture' ? '' : pictureOf(world, product),
    _tags: TAGS[product.trait ?? ''] ?? (product.sku % 7 === 0 ? [1] : [0]),
    _idIntegration: place.store.erp === 'sap' ? 1 : 2,
  });

/** Rows in the order of a query's `sort`, from the first to the last that it wants. */
function page<Row extends ReturnType<typeof addUp>[number]>(rows: Row[], { sort, paginate }: Page) {
  const [[key, direction] = ['net', -1]] = Object.entries(sort ?? {});
  const value = ({ info, indicators }: Row) =>
    key.startsWith('sale_metadata')
      ? (info as { _materialName?: string })._materialName
      : indicators.today[key as 'net'];
  const sorted = rows.sort((a, b) => {
    const [first = 0, second = 0] = [value(a), value(b)];
    return first === second ? 0 : first > second ? direction : -direction;
  });
  return sorted.slice(paginate.skip, paginate.skip + paginate.limit);
}

interface Page {
  sort?: Record<string, number>;
  paginate: { skip: number; limit: number };
}

/** The members that the app's queries ask by, and where a line has them. */
const QUERIED: Record<string, (line: Line) => unknown> = {
  'sale_metadata._flagId': ({ place }) => place.store.flag_id,
  'sale_metadata._regionId': ({ place }) => place.region,
  'sale_metadata._storeCode': ({ place }) => place.number,
  'sale_metadata._sectorId': ({ section }) => section.sector.id,
  'sale_metadata._sectionId': ({ section }) => section.id,
  'invoice_metadata._type': ({ type }) => type,
};

function products({ world, body }: ServiceRequest) {
  const { 'sale_metadata._materialName': name, ...filter } = body.filter;
  const pattern = name && new RegExp(name.$regex, name.$options);
  const conditions = Object.entries(filter);
  const lines = linesFor(world, {}, () => true).filter(
    (line) =>
      conditions.every(([key, value]) => QUERIED[key]?.(line) === value) &&
      (!pattern || pattern.test(line.product.name)),
  );
  const rows = addUp(
    lines,
    periodsOf(world, body),
    ({ product }) => product.sku,
    productInfo(world),
  );
  return page(rows, body);
}

function listDetail({ world, body, user }: ServiceRequest) {
  const list = listsOf(world, user).find(({ hash }) => hash === body.hash);
  const skus = new Set(list?.material_list.map(({ sku }) => Number(sku)));
  const lines = linesFor(world, {}, namedIn(body)).filter(({ product }) => skus.has(product.sku));
  const rows = addUp(
    lines,
    periodsOf(world, body),
    ({ product }) => product.sku,
    productInfo(world),
  );
  return page(rows, body);
}

/** What is sold today, from the whole group down to one product in one store. */
export const sales: Service = {
  base: '/svc/sales/v1/br',
  bearer: {
    'POST /daily/flag': ownersOf('flag'),
    'POST /daily/region': ownersOf('region'),
    'POST /daily/store': ownersOf('store'),
    'POST /daily/sectorFlag': sectorsOf('flag'),
    'POST /daily/sectorRegion': sectorsOf('region'),
    'POST /daily/sectorStore': sectorsOf('store'),
    'POST /daily/sectionFlag': sectionsOf,
    'POST /daily/sectionRegion': sectionsOf,
    'POST /daily/sectionStore': sectionsOf,
    'POST /daily/materialFlag': products,
    'POST /daily/materialRegion': products,
    'POST /daily/materialStore': products,
    'POST /user-list/listDetail': listDetail,
    ...listRoutes,
  },
};
