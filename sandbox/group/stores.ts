import { createRandom } from '../server/random';
import { perWorld } from '../server/world';
import { type BannerName, bannerNamed, banners, crmId } from './banners';
import { type City, type Region, regions, STREETS } from './places';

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

/** What sets a store apart; the rest follows from its place on the map. */
interface Place {
  id: string;
  banner: BannerName;
  format?: number;
  region: number;
  /** Places in the lists of `places.ts`, the first ones when missing. */
  city?: number;
  district?: number;
  /** Its name, where that isn't the district's. */
  name?: string;
  erp?: Store['erp'];
  /** The system that knows its products, where that isn't its ERP. */
  source?: string;
}

const FORMATS: Record<number, string> = {
  1: 'SUPERMERCADO',
  4: 'CENTRO DE DISTRIBUIÇÃO',
  7: 'LOJA DE BAIRRO',
  9: 'FARMÁCIA',
  11: 'LOJA EXPRESSA',
};

/** The stores that people and tests know by their id. */
const KNOWN: Place[] = [
  { id: 'B031', banner: 'Quenby', region: 12 },
  { id: 'B034', banner: 'Quenby', region: 12, district: 1 },
  { id: 'B060', banner: 'Quenby', region: 13 },
  { id: 'B070', banner: 'Lavrento', region: 12, district: 3, format: 7 },
  { id: 'O117', banner: 'Lavrento', region: 12, district: 4, format: 9 },
  { id: 'B080', banner: 'Lavrento', region: 13, district: 2, format: 11 },
  { id: 'B090', banner: 'Dorsavine', region: 14 },
  { id: 'B100', banner: 'Jemb', region: 13, city: 2, erp: 'consinco', source: 'Velk' },
  { id: 'B900', banner: 'Quenby', region: 12, district: 6, format: 4, name: 'CD João Pessoa' },
];

/** All other stores are only there to make the group a large one. Their ids begin with this number. */
const FIRST_OTHER = 110;
const OTHERS = 150;

function others(): Place[] {
  const sites = regions.flatMap((region) =>
    region.cities.flatMap((place, city) =>
      place.districts.map((_, district) => ({ region: region.id, city, district })),
    ),
  );
  return Array.from({ length: OTHERS }, (_, i) => ({
    id: `B${FIRST_OTHER + i}`,
    banner: (banners[i % banners.length] ?? banners[0]).name,
    // A step that shares no divisor with the number of sites spreads each chain over the country.
    ...(sites[(i * 31) % sites.length] ?? { region: 12 }),
  }));
}

/** "B031" is number 31, "O117" number 1117. */
export const storeNumber = (id: string) => Number(id.slice(1)) + (id.startsWith('O') ? 1000 : 0);

export const isDistributionCentre = ({ format_id }: Pick<Store, 'format_id'>) => format_id === 4;

export const stores = perWorld((world) => {
  const build = (place: Place): Store => {
    const random = createRandom(place.id);
    const region = regions.find(({ id }) => id === place.region) as Region;
    const city = region.cities[place.city ?? 0] as City;
    const district = city.districts[place.district ?? 0] ?? city.name;
    const banner = bannerNamed(place.banner);
    const near = (degrees: number) => (degrees + (random.next() - 0.5) / 20).toFixed(6);
    const erp = place.erp ?? 'sap';
    const format = place.format ?? 1;
    return {
      id: place.id,
      Nome: place.name ?? district,
      NumeroLoja: String(storeNumber(place.id)).padStart(4, '0'),
      erp,
      material_consult: place.source ?? erp,
      format_id: format,
      format_description: FORMATS[format] ?? '',
      flag_id: banner.id,
      flag_flag: banner.name,
      flag_idCrm: crmId(world, banner),
      region_id: region.id,
      region_description: region.name,
      UF: city.uf,
      Cidade: city.name,
      Bairro: district,
      Logradouro: `${random.pick(STREETS)}, ${random.int(10, 2900)}`,
      Cep: `${String(city.cep).padStart(5, '0')}-${random.int(100, 999)}`,
      Latitude: near(city.latitude),
      Longitude: near(city.longitude),
      hojeInicio: '07:00',
      hojeFim: '22:00',
    };
  };
  return new Map([...KNOWN, ...others()].map((place) => [place.id, build(place)]));
});
