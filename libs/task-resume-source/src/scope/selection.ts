import { searchRows } from '@mobile/platform';
import { type IUnit, LEVELS, type Level, type Organisation, type Selection } from './organisation';

export const selectAll = (units: Organisation): Selection => ({
  flags: units.flags.map(({ id }) => id),
  regions: units.regions.map(({ id }) => id),
  stores: units.stores.map(({ id }) => id),
});

/** A level is only asked about where there is something to choose. */
export const hasChoice = (units: Organisation, level: Level): boolean => units[level].length > 1;

/** The units of a level that can be chosen, given the choices at the levels above. */
export function selectableUnits(units: Organisation, selected: Selection, level: Level): IUnit[] {
  if (level === 'flags') return units.flags;
  const ofFlags = units.stores.filter(({ flagId }) => selected.flags.includes(flagId));
  if (level === 'stores')
    return ofFlags.filter((store) => selected.regions.includes(store.regionId));
  return units.regions.flatMap((region) => {
    const stores = ofFlags.filter(({ regionId }) => regionId === region.id);
    return stores.length > 0 ? [regionOf(units, region, stores)] : [];
  });
}

/**
 * A region as it is offered for the chosen banners. Several banners can share a region. Only the chosen ones are named
 * with it, and only the tasks of their stores are counted.
 */
function regionOf({ flags }: Organisation, region: IUnit, stores: IUnit[]): IUnit {
  const flagIds = new Set(stores.map(({ flagId }) => flagId));
  const names = flags.filter(({ id }) => flagIds.has(id)).map(({ name }) => name);
  const counter = stores.reduce((sum, store) => sum + store.counter, 0);
  return { ...region, detail: names.join(', '), counter };
}

/**
 * The selection after a choice at one level. The levels below have to be chosen again. A level with a single unit
 * is filled in, since nobody is asked about it.
 */
export function select(
  units: Organisation,
  before: Selection,
  level: Level,
  ids: string[],
): Selection {
  const selected = { ...before, [level]: ids };
  for (const lower of LEVELS.slice(LEVELS.indexOf(level) + 1)) {
    selected[lower] =
      ids.length > 0 && !hasChoice(units, lower) ? units[lower].map(({ id }) => id) : [];
  }
  return selected;
}

export const isComplete = (selection?: Selection): boolean =>
  selection !== undefined && LEVELS.every((level) => selection[level].length > 0);

const searchTexts = ({ name, detail }: IUnit) => [`${name} ${detail}`];
const storeSearchTexts = ({ id, name, detail }: IUnit) => [`${id} ${name} ${detail}`];

/** Units without a name are left out: nobody would know what they choose. */
export function searchUnits(level: Level, units: IUnit[], term: string): IUnit[] {
  const textsOf = level === 'stores' ? storeSearchTexts : searchTexts;
  return searchRows(units, term, textsOf).filter(({ name }) => name);
}
