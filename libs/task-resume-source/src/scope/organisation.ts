import type { ISecurityStore } from '@mobile/ondra-br-common-components';
import { parseNumber } from '@mobile/platform';

/** A banner, region or store that the user may look into. */
export interface IUnit {
  /** As text, whatever the services write. */
  id: string;
  name: string;
  /** The names of the banner and the region to which it belongs. */
  detail: string;
  flagId: string;
  regionId: string;
  /** Pending tasks. */
  counter: number;
}

export type Level = 'flags' | 'regions' | 'stores';
export const LEVELS: Level[] = ['flags', 'regions', 'stores'];

export type Organisation = Record<Level, IUnit[]>;
export type Selection = Record<Level, string[]>;

/** The pending tasks of one store. */
export interface ISummaryRow {
  store: string;
  region_id: number;
  flag_id: number;
  /** By kind. */
  types: Record<string, number | string | undefined>;
  counter: number | string;
}

/** The banners, regions and stores of a list of stores. Each stands there once, with the name that comes first. */
export function getDistinctData(stores: ISecurityStore[]): Organisation {
  const units = stores.map((store) => {
    const flagId = String(store.flag_id);
    const regionId = String(store.region_id);
    const { id, Nome = '', flag_name = '', region_name = '' } = store;
    const common = { flagId, regionId, counter: 0 };
    return {
      flags: { ...common, id: flagId, name: flag_name, detail: '' },
      regions: { ...common, id: regionId, name: region_name, detail: flag_name },
      stores: {
        ...common,
        id,
        name: Nome,
        detail: [flag_name, region_name].filter(Boolean).join(' - '),
      },
    };
  });
  return {
    flags: uniqueById(units.map(({ flags }) => flags)),
    regions: uniqueById(units.map(({ regions }) => regions)),
    stores: uniqueById(units.map(({ stores }) => stores)),
  };
}

function uniqueById(units: IUnit[]): IUnit[] {
  const known = new Map<string, IUnit>();
  for (const unit of units) if (!known.has(unit.id)) known.set(unit.id, unit);
  return [...known.values()];
}

/**
 * Adds to the units the number of tasks that wait there. A task counts for its store only if it names the store's
 * present banner and region. Regions get no number here: theirs depends on the chosen banners, and `selectableUnits` adds it.
 */
export function updateSummaryCapabilities(units: Organisation, rows: ISummaryRow[]): Organisation {
  const counts = new Map<string, number>();
  for (const { store, region_id, flag_id, counter } of rows) {
    for (const key of [`${flag_id}`, `${flag_id}/${region_id}/${store}`]) {
      counts.set(key, (counts.get(key) ?? 0) + (parseNumber(counter) ?? 0));
    }
  }
  const count = (list: IUnit[], keyOf: (unit: IUnit) => string) =>
    list.map((unit) => ({ ...unit, counter: counts.get(keyOf(unit)) ?? 0 }));
  return {
    ...units,
    flags: count(units.flags, ({ flagId }) => flagId),
    stores: count(units.stores, ({ flagId, regionId, id }) => `${flagId}/${regionId}/${id}`),
  };
}

/** The pending tasks of each kind in all stores. */
export function consolidateSummary(rows: ISummaryRow[]): Record<string, number> {
  const pendings: Record<string, number> = {};
  for (const { types } of rows) {
    for (const [kind, count] of Object.entries(types ?? {})) {
      pendings[kind] = (pendings[kind] ?? 0) + (parseNumber(count) ?? 0);
    }
  }
  return pendings;
}
