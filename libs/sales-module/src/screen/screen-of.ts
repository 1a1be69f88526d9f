import {
  type ContextKey,
  contexts,
  type DataKey,
  type Level,
  levelByVisionType,
  type Owner,
  ownerContexts,
  owners,
  visionOf,
} from '../contexts/screen-contexts';
import type { CommonFilters } from '../state/filters';
import { type Address, numberIn } from './address';
import { topOf } from './top-list';

/** What a screen shows, and of whom. */
export interface Screen {
  ctx: ContextKey;
  /** The common filters, as far as they concern it. */
  all: CommonFilters;
  /** What each of its rows is. */
  level: Level | 'product';
  /** The data set of its rows. */
  rows: DataKey;
  /** Of its rows only those that are in this one, too: of all who sell a sector, the user's own. */
  within?: DataKey;
  /** Where the filters keep its measure, its order and its set of stores. */
  choices: ContextKey;
  title?: string;
  /** Whose names stand above the figures. Their ids are the address's. */
  names: Level[];
  /** What the user can change to: on a list what it hangs under, elsewhere others like the one that is shown. */
  tabs?: Tabs;
  /** An id that the address should name and doesn't: the first one of these takes its place. */
  lacks?: Omit<Tabs, 'id'>;
}

interface Tabs {
  rows: DataKey;
  level: Level;
  /** The chosen one. */
  id?: number;
}

/**
 * The common filters as they count at an address. A switch concerns some screens only, and must change nothing on the
 * others, wherever it was left.
 */
export function chosenAt({ page, ctx }: Address, all: CommonFilters): CommonFilters {
  const { level, of } = ctx ? contexts[ctx] : {};
  const commercialMode = isCommercial(ctx, all);
  return {
    ...all,
    commercialMode,
    resultContextBySector: commercialMode && level === 'sector' && all.resultContextBySector,
    resultStoresBySector: page === 'list' && ctx === 'sectors' && all.resultStoresBySector,
    visionType: of ? visionOf[of] : all.visionType,
  };
}

/** Most screens belong to one of the two views; below the sectors of one store the user goes on in either. */
function isCommercial(ctx: ContextKey | undefined, all: CommonFilters): boolean {
  if (!ctx) return all.commercialMode;
  const { level, of } = contexts[ctx];
  if (of === 'store' && level !== 'sector') return all.commercialMode;
  return of !== undefined || ctx === 'customList';
}

/**
 * All that a screen needs to know of itself, from its address and the chosen filters alone. Nothing that another screen
 * has left behind counts.
 */
export function screenOf(at: Place, chosen: CommonFilters, scope?: string): Screen {
  const { ctx } = at;
  const all = chosenAt(at, chosen);
  const rows = rowsAt(at, all);
  const choices = rows === 'storesByModal' ? 'stores' : rows;
  const { level, title } = contexts[choices];
  const isFirst = at.page === 'list' && (ctx === 'flags' || ctx === topOf(scope));
  const tabs = tabsAt(at, all, { rows, level: level as Level });
  return {
    ctx,
    all,
    level,
    rows,
    within: isOfSector(all) ? ownerContexts[level as Owner] : undefined,
    choices,
    title: level === 'section' ? (all.commercialMode ? 'Setor/Seções' : 'Seções') : title,
    names: namesAt(at, all, level, scope),
    // Nobody changes to a sibling of what their own scope begins with.
    tabs: isFirst || !scope ? undefined : { ...tabs, id: numberIn(at.ids[tabs.level]) },
    lacks: lackAt(at, all),
  };
}

type Place = Address & { ctx: ContextKey };

/** Whether those who sell one sector are shown, in place of the sectors that one of them sells. */
const isOfSector = (all: CommonFilters) => all.resultContextBySector || all.resultStoresBySector;

function rowsAt({ page, ctx, isShortcut }: Place, all: CommonFilters): DataKey {
  const { level, products, bySector } = contexts[ctx];
  if (page === 'products' && level !== 'product') {
    return (all.commercialMode && products) || 'products';
  }
  if (all.resultContextBySector && bySector) return bySector;
  if (all.resultStoresBySector) return 'storesBySector';
  // Chosen directly, a store is known to the store choice alone.
  return isShortcut && page !== 'list' && ctx === 'stores' ? 'storesByModal' : ctx;
}

function tabsAt({ page, ctx }: Place, all: CommonFilters, own: Omit<Tabs, 'id'>): Omit<Tabs, 'id'> {
  if (ctx === 'customList') return listOf(levelByVisionType[all.visionType]);
  if (page !== 'list' && page !== 'products') return own;
  const { above } = contexts[ctx];
  const rows = page === 'products' || isOfSector(all) || !above ? ctx : above;
  return { rows, level: contexts[rows].level as Level };
}

const listOf = (level: Owner) => ({ rows: ownerContexts[level], level });

/** An address names whose figures it shows, whatever led to it. */
function lackAt({ page, ctx, ids }: Place, all: CommonFilters): Screen['lacks'] {
  const ofList = page === 'list' && all.commercialMode ? contexts[ctx].of : undefined;
  const owner = ctx === 'customList' ? levelByVisionType[all.visionType] : ofList;
  if (owner && !ids[owner]) return listOf(owner);
  return isOfSector(all) && !ids.sector ? { rows: ctx, level: 'sector' } : undefined;
}

function namesAt({ page, ctx }: Place, all: CommonFilters, level: string, scope?: string): Level[] {
  const { of } = contexts[ctx];
  if (ctx === 'customList') return [];
  if (all.commercialMode && of) {
    // The tabs of a list of sectors say whose they are.
    if (page === 'list' && contexts[ctx].level === 'sector') return [];
    return all.resultContextBySector ? ['sector'] : [of];
  }
  const first = owners.indexOf(contexts[topOf(scope) ?? 'flags'].level as Owner);
  const own = all.resultStoresBySector ? 1 : owners.indexOf(level as Owner);
  return owners.slice(first, own < 0 ? undefined : own);
}

/** What a screen has to have loaded: its rows, what else it lists, and those whose names stand above it. */
export function wantedBy({ all, rows, within, tabs, lacks, names }: Screen): DataKey[] {
  const named = names.flatMap((level) =>
    level in ownerContexts ? ownerContexts[level as Owner] : [],
  );
  const choice: DataKey[] = all.commercialMode ? [] : ['storesByModal'];
  return [rows, within, tabs?.rows, lacks?.rows, ...named, ...choice].filter(
    (it) => it !== undefined,
  );
}
