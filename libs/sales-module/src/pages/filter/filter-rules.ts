import {
  type ContextKey,
  ctxBySectorMap,
  idxProductsByCtx,
  isProductContext,
  isSectorContext,
  sectorByCtx,
} from '../../contexts/screen-contexts';
import { UserPerm } from '../../records';
import type { CommonFilters, ContextFilters, ISalesFilters } from '../../state/filters';

/** What the filter page holds until it is applied. */
export type ChosenFilters = ContextFilters & Omit<CommonFilters, 'isMonth'>;

type Modes = Pick<
  CommonFilters,
  'commercialMode' | 'resultStoresBySector' | 'resultContextBySector' | 'visionType'
>;

/** Whose order, measure and store set the page changes. */
export function filtersKey(ctx: ContextKey, modes: Modes): ContextKey {
  if (modes.resultStoresBySector) return 'storesBySector';
  if (!modes.commercialMode || !modes.resultContextBySector) return ctx;
  if (ctx.includes('products')) return idxProductsByCtx[modes.visionType];
  return ctxBySectorMap[ctx] ?? ctx;
}

export function chosenFrom({ all, ...entries }: ISalesFilters, ctx: ContextKey): ChosenFilters {
  const { isMonth: _, ...common } = all;
  return { ...entries[filtersKey(ctx, all)], ...common, salesType: all.salesType ?? 0 };
}

/** What the shared filters are once the choices have been applied. */
export function applyChosen(
  now: ISalesFilters,
  chosen: ChosenFilters,
  ctx: ContextKey,
  /** The list that opens next. */
  next?: ContextKey,
): ISalesFilters {
  const { orderBy, seeBy, storeBy, ...common } = chosen;
  const own = { orderBy, seeBy, storeBy };
  const sectorFilter = chosen.resultStoresBySector ? [] : chosen.sectorFilter;
  return {
    ...now,
    all: { ...now.all, ...common, sectorFilter },
    [filtersKey(ctx, chosen)]: own,
    ...(next && { [filtersKey(next, chosen)]: own }),
  };
}

export type Destination = 'back' | 'commercial' | 'start';

/** Where the user goes on after applying. */
export function destinationOf(ctx: ContextKey, chosen: Modes, shared: Modes): Destination {
  const isSector = isSectorContext(ctx);
  if (!chosen.commercialMode) return isSector ? 'start' : 'back';
  const staysInView = shared.commercialMode && isSector && shared.visionType === chosen.visionType;
  return ctx === 'customList' || isProductContext(ctx) || staysInView ? 'back' : 'commercial';
}

/** The list that the commercial view of a vision type begins with. */
export const commercialList = ({ visionType }: Modes) => sectorByCtx[visionType];

const MAY_GO_COMMERCIAL = ['flags', 'regionals', 'stores'];

export const offersCommercial = (ctx: string, perm = ''): boolean =>
  perm in UserPerm &&
  perm !== UserPerm.manager &&
  (MAY_GO_COMMERCIAL.includes(ctx) || isSectorContext(ctx));

const WITHOUT_STORE_SET = [
  'stores',
  'sectors',
  'products',
  'sectorsByStore',
  'productsByFlag',
  'productsByRegional',
  'productsByStore',
];

export const offersStoreSet = (ctx: string) => !WITHOUT_STORE_SET.includes(ctx);

/** Into the list, or out of it. */
export const toggle = <Value>(list: Value[], value: Value): Value[] =>
  list.includes(value) ? list.filter((it) => it !== value) : [...list, value];
