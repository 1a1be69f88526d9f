import { searchRows } from '@mobile/platform';
import type { IUnit } from '../scope/organisation';

/** How many tasks of a kind a store has in a state. */
export interface IStatsRow {
  state: string;
  store: string;
  type: string;
  count: number;
  /** When the service counted, as the screen shows it. */
  last_update: string;
}

export interface ICounters {
  completed: number;
  canceled: number;
  pending: number;
}

const NONE: ICounters = { completed: 0, canceled: 0, pending: 0 };

/** The counters by state. Tasks in any other state count as pending. */
const COUNTER_OF: Record<string, keyof ICounters> = {
  COMPLETED: 'completed',
  CANCELED: 'canceled',
};

function add(counters: ICounters, { state, count }: IStatsRow): void {
  counters[COUNTER_OF[state] ?? 'pending'] += Number(count) || 0;
}

/** How many of the tasks were completed, in percent. A store that had none counts as if it had completed all. */
export function completionRate({ completed, canceled, pending }: ICounters): number {
  const all = completed + canceled + pending;
  return all ? (completed * 100) / all : 100;
}

/** In percent: from this completion rate on a store is a promoter, below it a detractor. */
export const PROMOTERS_FROM = 85;

export interface IStoreStats extends ICounters {
  id: string;
  unit?: IUnit;
  /** The completion rate in percent. */
  tx: number;
}

interface IKindStats {
  total: ICounters;
  stores: IStoreStats[];
}

interface KindCounters {
  total: ICounters;
  stores: Map<string, ICounters>;
}

const isNumber = (id: string) => /^[1-9]\d*$/.test(id);

/**
 * The order that users know for stores with equal rates: plain numbers first, in their order; all others as they came.
 */
function sortIds(ids: string[]): string[] {
  const numbers = ids.filter(isNumber).sort((a, b) => Number(a) - Number(b));
  return [...numbers, ...ids.filter((id) => !isNumber(id))];
}

function getOrCreate<Entry>(entries: Map<string, Entry>, key: string, make: () => Entry): Entry {
  const entry = entries.get(key) ?? make();
  entries.set(key, entry);
  return entry;
}

/** The counts of each kind, in all and by store. There may be thousands of rows: they are gone through only once. */
export function indexStats(rows: IStatsRow[], units: IUnit[]): Map<string, IKindStats> {
  const byId = new Map(units.map((unit) => [unit.id, unit]));
  const kinds = new Map<string, KindCounters>();
  for (const row of rows) {
    const kind = getOrCreate(kinds, row.type, () => ({ total: { ...NONE }, stores: new Map() }));
    add(kind.total, row);
    add(
      getOrCreate(kind.stores, row.store, () => ({ ...NONE })),
      row,
    );
  }
  return new Map(
    [...kinds].map(([type, { total, stores }]) => [
      type,
      {
        total,
        stores: sortIds([...stores.keys()]).map((id) => {
          const counters = stores.get(id) ?? NONE;
          const unit = byId.get(id);
          return { ...counters, id, unit, tx: completionRate(counters) };
        }),
      },
    ]),
  );
}

const textsOf = ({ id, unit }: IStoreStats) => [`${id} ${unit?.name ?? ''}`];

/** The stores that do well, best first, and those that don't, worst first. */
export function splitByRate(stores: IStoreStats[], term: string) {
  const found = searchRows(stores, term, textsOf);
  const goods = found.filter(({ tx }) => tx >= PROMOTERS_FROM).sort((a, b) => b.tx - a.tx);
  const bads = found.filter(({ tx }) => tx < PROMOTERS_FROM).sort((a, b) => b.tx - a.tx);
  // Turned round as a whole: so users find the highest number first among stores with equal rates.
  return { goods, bads: bads.reverse() };
}
