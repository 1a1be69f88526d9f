import {
  type ContextKey,
  commercialContextByOrgLevel,
  contexts,
  isProductContext as isCommercialProductContext,
  isSectorContext as isCommercialSectorContext,
  orgLevelByVisionType,
} from '../../contexts/screen-contexts';
import { UserPerm } from '../../records';
import { applicableFiltersAt, resolveScreen } from '../../screen/sales-screen';
import {
  ALL_SALE_TYPES,
  ALL_STORES,
  type CommonFilters,
  type ContextFilters,
  type ISalesFilters,
} from '../../state/filters';

/** What the filter page holds until it is applied. */
export type SelectedFilters = ContextFilters & Omit<CommonFilters, 'isMonth'>;

export interface FilteredScreen {
  ctx: ContextKey;
  /** "list", "dashboard"…; a list where it isn't known. */
  page?: string;
}

const addressOf = ({ ctx, page = 'list' }: FilteredScreen) => ({
  ctx,
  page,
  ids: {},
  // Makes no difference to the filters.
  isFromStoreChoice: false,
});

const filtersContextFor = (filtered: FilteredScreen, all: CommonFilters): ContextKey =>
  resolveScreen(addressOf(filtered), all).filtersContext;

export function initialSelection(
  { all, ...entries }: ISalesFilters,
  filtered: FilteredScreen,
): SelectedFilters {
  const { isMonth: _, ...common } = all;
  const { commercialMode, visionType } = applicableFiltersAt(addressOf(filtered), all);
  return {
    ...entries[filtersContextFor(filtered, all)],
    ...common,
    commercialMode,
    visionType,
    salesType: all.salesType ?? ALL_SALE_TYPES,
  };
}

/** Order, measure and choice of stores only count for the filtered screen and for the list that opens next. */
export function applySelection(
  before: ISalesFilters,
  selected: SelectedFilters,
  filtered: FilteredScreen,
  nextList?: ContextKey,
): ISalesFilters {
  const { orderBy, seeBy, storeBy, ...common } = selected;
  const ofScreen = { orderBy, seeBy, storeBy };
  const all = { ...before.all, ...common };
  // All stores that sell one sector leave no sectors to choose from.
  if (selected.resultStoresBySector) all.sectorFilter = [];
  return {
    ...before,
    all,
    [filtersContextFor(filtered, all)]: ofScreen,
    // A list that doesn't offer "Mesmas Lojas" counts all stores: the user couldn't switch that off there, and a new
    // store would seem to sell nothing.
    ...(nextList && {
      [filtersContextFor({ ctx: nextList }, all)]: offersStoreBy(nextList)
        ? ofScreen
        : { ...ofScreen, storeBy: ALL_STORES },
    }),
  };
}

/**
 * `back` to the filtered screen, to the first list of the `commercial` mode (also from its sections), or to the
 * `start`: the user's first screen.
 */
export type Destination = 'back' | 'commercial' | 'start';

export function destinationOf({ ctx }: FilteredScreen, selected: SelectedFilters): Destination {
  const isSector = isCommercialSectorContext(ctx);
  // The commercial mode was switched off: its lists of sectors have no place outside of it.
  if (!selected.commercialMode) return isSector ? 'start' : 'back';
  const isSameLevel =
    isSector && contexts[ctx].soldBy === orgLevelByVisionType[selected.visionType];
  return isSameLevel || ctx === 'customList' || isCommercialProductContext(ctx)
    ? 'back'
    : 'commercial';
}

export const firstCommercialContext = ({ visionType }: Pick<CommonFilters, 'visionType'>) =>
  commercialContextByOrgLevel[orgLevelByVisionType[visionType]];

const CONTEXTS_WITH_COMMERCIAL_SWITCH = ['flags', 'regionals', 'stores'];

/** `perm` is the user's scope. */
export const offersCommercialMode = (ctx: string, perm = ''): boolean =>
  perm in UserPerm &&
  perm !== UserPerm.manager &&
  (CONTEXTS_WITH_COMMERCIAL_SWITCH.includes(ctx) || isCommercialSectorContext(ctx));

const CONTEXTS_WITHOUT_STORE_BY = [
  'stores',
  'sectors',
  'products',
  'sectorsByStore',
  'productsByFlag',
  'productsByRegional',
  'productsByStore',
];

/**
 * Whether the filter page has "Ver Lojas": the choice between all stores and only those that were open last year
 * already.
 */
export const offersStoreBy = (ctx: string) => !CONTEXTS_WITHOUT_STORE_BY.includes(ctx);

export const toggle = <Value>(list: Value[], value: Value): Value[] =>
  list.includes(value) ? list.filter((other) => other !== value) : [...list, value];
