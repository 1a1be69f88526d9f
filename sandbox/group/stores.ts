import { createRandom } from '../server/random';
import { perWorld } from '../server/world';
import { type BannerName, banners, findBanner, getCrmId } from './banners';
import { type City, type Region, regions, STREETS } from './regions';

/** A store as the store service and the tokens give it. */
export interface Store {
  id: string;
  Nome: string;
  NumeroLoja: string;
  erp: 'sap' | 'consinco';
  material_consult: string;
  format_id: number;
  format_description: string;
  flag_id: number;
  flag_flag: string;
  flag_idCrm: string;
  region_id: number;
  region_description: string;
  UF: string;
  Cidade: string;
  Bairro: string;
  Logradouro: string;
  Cep: string;
  Latitude: string;
  Longitude: string;
  /** When the store opens and closes today. */
  hojeInicio: string;
  hojeFim: string;
}

/** What sets a store apart; the rest follows from its region and city. */
interface StoreSeed {
  id: string;
  banner: BannerName;
  format?: keyof typeof FORMATS;
  region: number;
  /** Indexes in the lists of `regions.ts`; the first ones when missing. */
  city?: number;
  district?: number;
  /** Its name, where that isn't the district's. */
  name?: string;
  erp?: Store['erp'];
  /** The system that has its products, where that isn't its ERP. The store service writes "Velk" with a capital. */
  productSystem?: string;
}

export const FORMATS = {
  supermarket: { id: 1, description: 'SUPERMERCADO' },
  distributionCentre: { id: 4, description: 'CENTRO DE DISTRIBUIÇÃO' },
  neighbourhood: { id: 7, description: 'LOJA DE BAIRRO' },
  pharmacy: { id: 9, description: 'FARMÁCIA' },
  express: { id: 11, description: 'LOJA EXPRESSA' },
};

/** The stores that people and tests know by their id. */
const MAIN_STORES: StoreSeed[] = [
  { id: 'B031', banner: 'Quenby', region: 12 },
  { id: 'B034', banner: 'Quenby', region: 12, district: 1 },
  { id: 'B060', banner: 'Quenby', region: 13 },
  { id: 'B070', banner: 'Lavrento', region: 12, district: 3, format: 'neighbourhood' },
  { id: 'O117', banner: 'Lavrento', region: 12, district: 4, format: 'pharmacy' },
  { id: 'B080', banner: 'Lavrento', region: 13, district: 2, format: 'express' },
  { id: 'B090', banner: 'Dorsavine', region: 14 },
  { id: 'B100', banner: 'Jemb', region: 13, city: 2, erp: 'consinco', productSystem: 'Velk' },
  {
    id: 'B900',
    banner: 'Quenby',
    region: 12,
    district: 6,
    format: 'distributionCentre',
    name: 'CD João Pessoa',
  },
];

/** All other stores are only there to make the group a large one. Their ids begin with this number. */
const FIRST_OTHER_NUMBER = 110;
const OTHER_STORE_COUNT = 150;

function createOtherStores(): StoreSeed[] {
  const districts = regions.flatMap((region) =>
    region.cities.flatMap(({ districts }, city) =>
      districts.map((_, district) => ({ region: region.id, city, district })),
    ),
  );
  return Array.from({ length: OTHER_STORE_COUNT }, (_, i) => ({
    id: `B${FIRST_OTHER_NUMBER + i}`,
    banner: (banners[i % banners.length] ?? banners[0]).name,
    // A step that shares no divisor with the number of districts spreads each chain over the country.
    ...(districts[(i * 31) % districts.length] ?? { region: 12 }),
  }));
}

/** "B031" is number 31, "O117" number 1117. */
export const getStoreNumber = (id: string) => Number(id.slice(1)) + (id.startsWith('O') ? 1000 : 0);

export const isDistributionCentre = ({ format_id }: Pick<Store, 'format_id'>) =>
  format_id === FORMATS.distributionCentre.id;

export const stores = perWorld((world) => {
  const createStore = (seed: StoreSeed): Store => {
    const random = createRandom(seed.id);
    const region = regions.find(({ id }) => id === seed.region) as Region;
    const city = region.cities[seed.city ?? 0] as City;
    const district = city.districts[seed.district ?? 0] ?? city.name;
    const banner = findBanner(seed.banner);
    const shiftSlightly = (degrees: number) => (degrees + (random.next() - 0.5) / 20).toFixed(6);
    const erp = seed.erp ?? 'sap';
    const format = FORMATS[seed.format ?? 'supermarket'];
    return {
      id: seed.id,
      Nome: seed.name ?? district,
      NumeroLoja: String(getStoreNumber(seed.id)).padStart(4, '0'),
      erp,
      material_consult: seed.productSystem ?? erp,
      format_id: format.id,
      format_description: format.description,
      flag_id: banner.id,
      flag_flag: banner.name,
      flag_idCrm: getCrmId(world, banner),
      region_id: region.id,
      region_description: region.name,
      UF: city.uf,
      Cidade: city.name,
      Bairro: district,
      Logradouro: `${random.pick(STREETS)}, ${random.int(10, 2900)}`,
      Cep: `${String(city.cep).padStart(5, '0')}-${random.int(100, 999)}`,
      Latitude: shiftSlightly(city.latitude),
      Longitude: shiftSlightly(city.longitude),
      hojeInicio: '07:00',
      hojeFim: '22:00',
    };
  };
  return new Map(
    [...MAIN_STORES, ...createOtherStores()].map((seed) => [seed.id, createStore(seed)]),
  );
});
