import {
  type ContextKey,
  contextByOrgLevel,
  contexts,
  type DataKey,
  type Level,
  type OrgLevel,
  orgLevelByVisionType,
  orgLevels,
  visionTypeByOrgLevel,
} from '../contexts/screen-contexts';
import type { CommonFilters } from '../state/filters';
import { type Address, parseWholeNumber } from './address';
import { firstContextOf } from './first-list';

/**
 * What a sales screen shows, worked out from the address, the chosen filters, and what `contexts` says of each context:
 * - `sectorsByFlag` lists sectors (`level`) with what a banner has sold of them (`soldBy`). One level up are all banners
 *   (`parent`), and in its place may come all banners that sell one of the sectors (`bySector`).
 * - `stores`, outside of the commercial mode, has only `level` and `parent`.
 */
export interface SalesScreen {
  ctx: ContextKey;
  /** As far as they concern this screen. */
  applicableFilters: CommonFilters;
  /** What each of its rows is: a banner ("flag"), a region, a store… */
  level: Level | 'product';
  /** Where `currentSales` has its rows. */
  dataKey: DataKey;
  /**
   * For a list of which the service sends everything, such as all stores that sell a sector: where `currentSales` has
   * what the user may see. Only rows in both are shown.
   */
  permittedDataKey?: DataKey;
  /** The context under which `filters` keeps this screen's measure, order and choice of stores. */
  filtersContext: ContextKey;
  title?: string;
  /** The levels whose names stand above the figures ("Quenby / Paraíba / "). Their ids are in the address. */
  breadCrumbLevels: Level[];
  /**
   * The chips that lead to the same screen of another banner, region, store…: on a list of a region's stores the
   * regions, on a store's dashboard the stores.
   */
  tabs?: Tabs;
  /** An id that is missing in the address. `useCompleteAddress` puts the first of these rows there. */
  missingId?: Omit<Tabs, 'selectedId'>;
}

interface Tabs {
  dataKey: DataKey;
  level: Level;
  selectedId?: number;
}

/** The common filters as they count at an address. A switch that concerns other screens counts as off. */
export function applicableFiltersAt(
  { page, ctx }: Address,
  commonFilters: CommonFilters,
): CommonFilters {
  const { level, soldBy } = ctx ? contexts[ctx] : {};
  const commercialMode = isCommercialMode(ctx, commonFilters);
  return {
    ...commonFilters,
    commercialMode,
    // Only for sectors in the commercial mode: their lists, and the dashboards that these lead to.
    resultContextBySector:
      commercialMode && level === 'sector' && commonFilters.resultContextBySector,
    // Only for the list of one store's sectors: its cards lead to the dashboard of the sector in one store.
    resultStoresBySector:
      page === 'list' && ctx === 'sectors' && commonFilters.resultStoresBySector,
    visionType: commercialMode && soldBy ? visionTypeByOrgLevel[soldBy] : commonFilters.visionType,
  };
}

/**
 * Most contexts belong to the commercial mode or don't. Only the sections and products of a store can be either: there
 * the mode that the user comes from stays. The user's own lists (`customList`) exist in the commercial mode alone.
 */
function isCommercialMode(ctx: ContextKey | undefined, commonFilters: CommonFilters): boolean {
  if (!ctx) return commonFilters.commercialMode;
  const { level, soldBy } = contexts[ctx];
  if (soldBy === 'store' && level !== 'sector') return commonFilters.commercialMode;
  return soldBy !== undefined || ctx === 'customList';
}

/** `scope` is the user's `UserPerm`, missing until known. */
export function resolveScreen(
  address: ScreenAddress,
  chosen: CommonFilters,
  scope?: string,
): SalesScreen {
  const { ctx } = address;
  const applicableFilters = applicableFiltersAt(address, chosen);
  const dataKey = dataKeyAt(address, applicableFilters);
  // The store choice (`storesByModal`) has no filters of its own.
  const filtersContext = dataKey === 'storesByModal' ? 'stores' : dataKey;
  const { level, title } = contexts[filtersContext];
  const isFirst = address.page === 'list' && (ctx === 'flags' || ctx === firstContextOf(scope));
  const tabs = tabsAt(address, applicableFilters, { dataKey, level: level as Level });
  return {
    ctx,
    applicableFilters,
    level,
    dataKey,
    permittedDataKey: isBySector(applicableFilters)
      ? contextByOrgLevel[level as OrgLevel]
      : undefined,
    filtersContext,
    title:
      level === 'section' ? (applicableFilters.commercialMode ? 'Setor/Seções' : 'Seções') : title,
    breadCrumbLevels: breadCrumbLevelsAt(address, applicableFilters, level, scope),
    // Nothing lies above the first list of a scope. Until the scope is known, any list may be the first.
    tabs:
      isFirst || !scope
        ? undefined
        : { ...tabs, selectedId: parseWholeNumber(address.ids[tabs.level]) },
    missingId: missingIdAt(address, applicableFilters),
  };
}

type ScreenAddress = Address & { ctx: ContextKey };

/** Whether the list has all banners, regions or stores that sell one sector. */
const isBySector = (applicableFilters: CommonFilters) =>
  applicableFilters.resultContextBySector || applicableFilters.resultStoresBySector;

function dataKeyAt(
  { page, ctx, isFromStoreChoice }: ScreenAddress,
  applicableFilters: CommonFilters,
): DataKey {
  const { level, productsContext, bySector } = contexts[ctx];
  // The address of a section's products names the section's context: "products/sectionsByFlag/…" are `productsByFlag`.
  if (page === 'products' && level !== 'product') {
    return (applicableFilters.commercialMode && productsContext) || 'products';
  }
  if (applicableFilters.resultContextBySector && bySector) return bySector;
  if (applicableFilters.resultStoresBySector) return 'storesBySector';
  // `stores` may have those of one region alone, without the store that was picked in the store choice.
  return isFromStoreChoice && page !== 'list' && ctx === 'stores' ? 'storesByModal' : ctx;
}

function tabsAt(
  { page, ctx }: ScreenAddress,
  applicableFilters: CommonFilters,
  shownRows: Omit<Tabs, 'selectedId'>,
): Omit<Tabs, 'selectedId'> {
  if (ctx === 'customList') return listOf(orgLevelByVisionType[applicableFilters.visionType]);
  // A dashboard's chips are its siblings.
  if (page !== 'list' && page !== 'products') return shownRows;
  // A list's chips are what lies above its rows. Products, and lists by sector, lie below the rows of `ctx` itself.
  const { parent: contextAbove } = contexts[ctx];
  const isBelowRows = page === 'products' || isBySector(applicableFilters);
  const dataKey = isBelowRows || !contextAbove ? ctx : contextAbove;
  return { dataKey, level: contexts[dataKey].level as Level };
}

const listOf = (level: OrgLevel) => ({ dataKey: contextByOrgLevel[level], level });

/**
 * What the address should name and doesn't: whose figures the commercial mode shows, or which sector a list is about.
 */
function missingIdAt(
  { page, ctx, ids }: ScreenAddress,
  applicableFilters: CommonFilters,
): SalesScreen['missingId'] {
  const ofList =
    page === 'list' && applicableFilters.commercialMode ? contexts[ctx].soldBy : undefined;
  const soldBy = ctx === 'customList' ? orgLevelByVisionType[applicableFilters.visionType] : ofList;
  if (soldBy && !ids[soldBy]) return listOf(soldBy);
  return isBySector(applicableFilters) && !ids.sector
    ? { dataKey: ctx, level: 'sector' }
    : undefined;
}

function breadCrumbLevelsAt(
  { page, ctx }: ScreenAddress,
  applicableFilters: CommonFilters,
  level: string,
  scope?: string,
): Level[] {
  const { soldBy } = contexts[ctx];
  if (ctx === 'customList') return [];
  if (applicableFilters.commercialMode && soldBy) {
    // The tabs of a list of sectors say whose sectors these are.
    if (page === 'list' && contexts[ctx].level === 'sector') return [];
    return applicableFilters.resultContextBySector ? ['sector'] : [soldBy];
  }
  // From the user's highest level down to the one above the rows. The stores that sell one sector stand in the place of
  // one store's sectors.
  const from = orgLevels.indexOf(contexts[firstContextOf(scope) ?? 'flags'].level as OrgLevel);
  const rowLevel = applicableFilters.resultStoresBySector ? 'sector' : level;
  const to = orgLevels.indexOf(rowLevel as OrgLevel);
  // Sectors, sections and products aren't found among the levels: all of these lie above them.
  return orgLevels.slice(from, to < 0 ? undefined : to);
}

/** The rows of a screen, what else it lists, and those whose names stand above it. */
export function neededDataKeys({
  applicableFilters,
  dataKey,
  permittedDataKey,
  tabs,
  missingId,
  breadCrumbLevels,
}: SalesScreen): DataKey[] {
  const breadCrumbKeys = breadCrumbLevels.flatMap((level) =>
    level in contextByOrgLevel ? contextByOrgLevel[level as OrgLevel] : [],
  );
  const storeChoiceKeys: DataKey[] = applicableFilters.commercialMode ? [] : ['storesByModal'];
  return [
    dataKey,
    permittedDataKey,
    tabs?.dataKey,
    missingId?.dataKey,
    ...breadCrumbKeys,
    ...storeChoiceKeys,
  ].filter((key) => key !== undefined);
}
