import { sections as catalogue } from '../../group/catalogue';
import { getStoreNumber, isDistributionCentre, type Store, stores } from '../../group/stores';
import { perWorld, type World } from '../../server/world';

interface Sector {
  id: number;
  name: string;
}

export interface Section extends Sector {
  sector: Sector;
}

/** Made up. */
const SECTOR_IDS = [61, 68, 72, 75, 79];

const sectorNames = [...new Set(catalogue.map(({ sector }) => sector))];
const sectors = sectorNames.map((name, index) => ({ id: SECTOR_IDS[index] ?? 80 + index, name }));

const sections = new Map(
  catalogue.map((section, index): [string, Section] => {
    const sector = sectors.find(({ name }) => name === section.sector) as Sector;
    return [section.name, { id: sector.id * 100 + index, name: section.name, sector }];
  }),
);

export const findSection = (name: string) => sections.get(name) as Section;

const QUENBY = 3;

/**
 * In the sales figures, each region belongs to one banner. So a region in which several banners have stores has a
 * number for each of them: the usual one for Quenby, and others made up.
 */
const getSalesRegion = ({ flag_id, region_id }: Store) =>
  flag_id === QUENBY ? region_id : flag_id * 100 + region_id;

export interface SalesStore {
  store: Store;
  /** The store's id as a number: 31 for B031. */
  number: number;
  salesRegionId: number;
}

export const salesStores = perWorld((world: World): SalesStore[] =>
  [...stores(world).values()]
    .filter((store) => !isDistributionCentre(store))
    .map((store) => ({
      store,
      number: getStoreNumber(store.id),
      salesRegionId: getSalesRegion(store),
    })),
);
