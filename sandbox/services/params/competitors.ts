import { regions } from '../../group/regions';
import { createRandom } from '../../server/random';
import { perWorld, type World } from '../../server/world';

interface Competitor {
  _id: string;
  description: string;
  district: string;
  uf: string;
  city: string;
}

const NAMES = [
  'ATACADO DO VALE',
  'SUPERMERCADO PRAIA NOVA',
  'MERCADINHO SÃO BENTO',
  'CENTRAL DA ECONOMIA',
  'SUPER ESTRELA',
  'EMPÓRIO DA VILA',
  'BARATÃO DO POVO',
];

/** A city's competitors are all in its first districts; the others have none. */
const DISTRICTS_PER_CITY = 4;
const COMPETITORS_PER_CITY = 14;

const competitorList = perWorld((): Competitor[] =>
  regions.flatMap(({ cities }) =>
    cities.flatMap(({ name, uf, districts }) =>
      Array.from({ length: COMPETITORS_PER_CITY }, (_, i) => {
        const random = createRandom(`${uf}/${name}/${i}`);
        const number = Math.floor(i / NAMES.length) + 1;
        return {
          _id: random.int(0x10000000, 0x7fffffff).toString(16).padEnd(24, '0'),
          description: `${NAMES[i % NAMES.length]}${number > 1 ? ` ${number}` : ''}`,
          district: (
            districts[i % Math.min(DISTRICTS_PER_CITY, districts.length)] ?? name
          ).toUpperCase(),
          uf,
          city: name.toUpperCase(),
        };
      }),
    ),
  ),
);

export const findCompetitors = (world: World, uf: string, city: string) =>
  competitorList(world).filter(
    (it) => it.uf === uf.toUpperCase() && it.city === city.toUpperCase(),
  );

export function addCompetitor(world: World, competitor: Omit<Competitor, '_id'>): string {
  const _id = `c${competitorList(world).length}`.padEnd(24, '0');
  competitorList(world).push({ ...competitor, _id });
  return _id;
}
