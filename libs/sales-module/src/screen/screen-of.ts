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

/**
 * What a sales screen shows, and whose figures these are. `screenOf` works it out anew for each address, from the
 * address and the chosen filters. Everything else goes by it: which figures are loaded, which tabs there are, what the
 * title says.
 */
export interface Screen {
  ctx: ContextKey;
  /** The common filters, as far as they concern this screen. */
  all: CommonFilters;
  /** What each of its rows is. */
  level: Level | 'product';
  /** The data set of its rows. */
  rows: DataKey;
  /**
   * A second data set. Only the rows that it has, too, are shown: the service sends all stores that sell a sector, and
   * the user may see only some of them.
   */
  within?: DataKey;
  /** The context under which the filters keep this screen's measure, order and store set. */
  choices: ContextKey;
  title?: string;
  /** The levels whose names stand above the figures ("Quenby / Paraíba / "). Their ids are in the address. */
  names: Level[];
  /**
   * The chips that lead to the same screen of another banner, region, store, sector or section. On a list of a region's
   * stores they are the regions; on a store's dashboard they are the stores.
   */
  tabs?: Tabs;
  /** An id that is missing in the address. `useWholeAddress` puts the first of these rows there. */
  lacks?: Omit<Tabs, 'id'>;
}

interface Tabs {
  /** The data set of the rows. */
  rows: DataKey;
  level: Level;
  /** The id of the chosen row. */
  id?: number;
}

/**
 * The common filters as they count at an address. A switch concerns some screens only. On all other screens it must
 * change nothing, even if it is still on.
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

/**
 * Whether a screen is shown in the commercial view. Most contexts belong to one of the two views. Only the sections and
 * products of a store are in both: there the view that the user comes from stays.
 */
function isCommercial(ctx: ContextKey | undefined, all: CommonFilters): boolean {
  if (!ctx) return all.commercialMode;
  const { level, of } = contexts[ctx];
  if (of === 'store' && level !== 'sector') return all.commercialMode;
  return of !== undefined || ctx === 'customList';
}

/**
 * The screen at an address. Only the address and the chosen filters count, and nothing that another screen left behind.
 */
export function screenOf(at: ScreenAddress, chosen: CommonFilters, scope?: string): Screen {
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
    // The first list of a user's scope has nothing above it to choose from.
    tabs: isFirst || !scope ? undefined : { ...tabs, id: numberIn(at.ids[tabs.level]) },
    lacks: lackAt(at, all),
  };
}

type ScreenAddress = Address & { ctx: ContextKey };

/** Whether the list is turned round: all banners, regions or stores that sell one sector. */
const isOfSector = (all: CommonFilters) => all.resultContextBySector || all.resultStoresBySector;

function rowsAt({ page, ctx, isShortcut }: ScreenAddress, all: CommonFilters): DataKey {
  const { level, products, bySector } = contexts[ctx];
  if (page === 'products' && level !== 'product') {
    return (all.commercialMode && products) || 'products';
  }
  if (all.resultContextBySector && bySector) return bySector;
  if (all.resultStoresBySector) return 'storesBySector';
  // The user may have come from the store choice. Only the rows of that choice are sure to have the store.
  return isShortcut && page !== 'list' && ctx === 'stores' ? 'storesByModal' : ctx;
}

function tabsAt(
  { page, ctx }: ScreenAddress,
  all: CommonFilters,
  own: Omit<Tabs, 'id'>,
): Omit<Tabs, 'id'> {
  if (ctx === 'customList') return listOf(levelByVisionType[all.visionType]);
  if (page !== 'list' && page !== 'products') return own;
  const { above } = contexts[ctx];
  const rows = page === 'products' || isOfSector(all) || !above ? ctx : above;
  return { rows, level: contexts[rows].level as Level };
}

const listOf = (level: Owner) => ({ rows: ownerContexts[level], level });

/**
 * What the address should name and doesn't: whose figures the commercial view shows, or which sector a list is about.
 */
function lackAt({ page, ctx, ids }: ScreenAddress, all: CommonFilters): Screen['lacks'] {
  const ofList = page === 'list' && all.commercialMode ? contexts[ctx].of : undefined;
  const owner = ctx === 'customList' ? levelByVisionType[all.visionType] : ofList;
  if (owner && !ids[owner]) return listOf(owner);
  return isOfSector(all) && !ids.sector ? { rows: ctx, level: 'sector' } : undefined;
}

function namesAt(
  { page, ctx }: ScreenAddress,
  all: CommonFilters,
  level: string,
  scope?: string,
): Level[] {
  const { of } = contexts[ctx];
  if (ctx === 'customList') return [];
  if (all.commercialMode && of) {
    // The tabs of a list of sectors say whose sectors these are.
    if (page === 'list' && contexts[ctx].level === 'sector') return [];
    return all.resultContextBySector ? ['sector'] : [of];
  }
  // From the user's highest level down to the one above the rows. The stores that sell one sector stand in the place of
  // one store's sectors.
  const from = owners.indexOf(contexts[topOf(scope) ?? 'flags'].level as Owner);
  const to = owners.indexOf((all.resultStoresBySector ? 'sector' : level) as Owner);
  return owners.slice(from, to < 0 ? undefined : to);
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
