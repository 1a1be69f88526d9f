import { sections as shelves } from '../../group/catalogue';
import { isDistributionCentre, type Store, storeNumber, stores } from '../../group/stores';
import { perWorld, type World } from '../../server/world';

interface Sector {
  id: number;
  name: string;
}

export interface Section extends Sector {
  sector: Sector;
}

const SECTOR_IDS = [61, 68, 72, 75, 79];

const sectorNames = [...new Set(shelves.map(({ sector }) => sector))];
const sectors = sectorNames.map((name, place) => ({ id: SECTOR_IDS[place] ?? 80 + place, name }));

const sections = new Map(
  shelves.map((shelf, place): [string, Section] => {
    const sector = sectors.find(({ name }) => name === shelf.sector) as Sector;
    return [shelf.name, { id: sector.id * 100 + place, name: shelf.name, sector }];
  }),
);

export const sectionNamed = (name: string) => sections.get(name) as Section;

/** In the sales figures, each region belongs to one banner. Only Quenby's regions (3) keep their usual number. */
const salesRegion = ({ flag_id, region_id }: Store) =>
  flag_id === 3 ? region_id : flag_id * 100 + region_id;

export interface SalesStore {
  store: Store;
  number: number;
  region: number;
}

export const salesStores = perWorld((world: World): SalesStore[] =>
  [...stores(world).values()]
    .filter((store) => !isDistributionCentre(store))
    .map((store) => ({ store, number: storeNumber(store.id), region: salesRegion(store) })),
);
