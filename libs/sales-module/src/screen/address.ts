import {
  allLevels,
  type ContextKey,
  contextByOrgLevel,
  contexts,
  isContextKey,
  type Level,
  type OrgLevel,
} from '../contexts/screen-contexts';
import type { SalesInfo } from '../records';
import { idOf } from './row-labels';

/** The pieces of a path by their place, for other apps. This app goes by `parseAddress`. */
export interface PathFields {
  context?: string;
  /** The level above the rows of a list ("regional" for stores), or the context of products. */
  by?: string;
  id?: string;
  /** In a product's address, "/online-sales/detail/B031/un/4711/789…", the store and the sale unit. */
  prevContext?: string;
  prevId?: string;
}

export function parsePath(path: string): PathFields {
  const [, , , third = '', fourth = '', fifth, sixth, seventh] = path.split('/');
  const pieces = path.split('/').length;
  // "/module/page/prevContext/prevId/context/id", or with eight pieces "/module/page/context/prevContext/prevId/by/id".
  if (pieces === 7) return { prevContext: third, prevId: fourth, context: fifth ?? '', id: sixth };
  if (pieces === 8) {
    return { context: third, prevContext: fourth, prevId: fifth, by: sixth, id: seventh };
  }
  if (path.includes('products') && pieces === 5) return { by: third, id: fourth };
  return { context: third, by: fourth, id: fifth };
}

/** Stands among the ids of a store that was opened by the store choice: "storeId=9&regionalId=3&resume". */
export const STORE_CHOICE_MARK = 'resume';

/** The ids that an address names, such as `{ store: '9', regional: '3' }`. */
export type PathIds = Partial<Record<Level, string>>;

/** The pages whose ids stand in `path.split('/')[4]`; lists have them in the fifth. */
const PAGES_WITH_IDS_IN_FOURTH = ['dashboard', 'products', 'participation'];

/** The segment with the chosen ids: "storeId=9&regionalId=3". */
const idsSegmentOf = (path: string): string | undefined =>
  path.split('/')[PAGES_WITH_IDS_IN_FOURTH.some((word) => path.includes(word)) ? 4 : 5] ||
  undefined;

export function parseIds(path: string): PathIds {
  const parts = idsSegmentOf(path)?.split('&') ?? [];
  const entries = allLevels.flatMap((level) => {
    const idPart = parts.find((part) => part.startsWith(`${level}Id=`));
    return idPart === undefined ? [] : [[level, idPart.split('=')[1]]];
  });
  return Object.fromEntries(entries);
}

/** The whole number that a text begins with. */
export function parseWholeNumber(text?: string | number): number | undefined {
  const number = Number.parseInt(String(text ?? ''), 10);
  return Number.isNaN(number) ? undefined : number;
}

export type Page = 'list' | 'dashboard' | 'participation' | 'products';

/**
 * What an address says, such as "/online-sales/dashboard/stores/storeId=31&regionalId=12&flagId=3": the page, the
 * context, and the ids of what is shown and of what it belongs to.
 */
export interface Address {
  /** The piece after the module's own path. */
  page: Page | string;
  ctx?: ContextKey;
  ids: PathIds;
  /** The piece that the ids stand in, as it is written. */
  idsSegment?: string;
  /** The user came by the store choice, not down through banner and region. */
  isFromStoreChoice: boolean;
}

export function parseAddress(path: string): Address {
  const [, , page = '', ctx] = path.split('/');
  return {
    page,
    // The one address that has a level in place of a context: the products of a whole sector.
    ctx: isContextKey(ctx) ? ctx : ctx === 'sector' ? 'sectors' : undefined,
    ids: parseIds(path),
    idsSegment: idsSegmentOf(path),
    isFromStoreChoice: path.includes(STORE_CHOICE_MARK),
  };
}

/** The banner, region, store… that was chosen last, and the context that lists it. `withRowIds` puts its id first. */
export function latestChoice({ ctx, ids, idsSegment }: Address) {
  const level = allLevels.find((name) => idsSegment?.startsWith(`${name}Id=`));
  if (!ctx || !level || !ids[level]) return undefined;
  // Sectors and sections are rows of the address' own context, or of the one above.
  const { level: rowLevel, parent = ctx } = contexts[ctx];
  const ownOrParent = rowLevel === level ? ctx : parent;
  return { ctx: contextByOrgLevel[level as OrgLevel] ?? ownOrParent, id: ids[level] };
}

/** The levels whose ids no longer hold after a choice: another banner has other regions and stores. */
const BELOW: Record<Level, Level[]> = {
  flag: ['regional', 'store'],
  regional: ['store'],
  store: [],
  sector: ['section'],
  section: [],
};

/** Where a row names the banner and region that it belongs to. */
const PARENT_IDS: Partial<Record<Level, [OrgLevel, '_regionId' | '_flagId'][]>> = {
  regional: [['flag', '_flagId']],
  store: [
    ['regional', '_regionId'],
    ['flag', '_flagId'],
  ],
};

/** The ids of an address, with those of another row in them: for a store also its region and banner. */
export function withRowIds(idsSegment = '', level: Level, info: SalesInfo): string {
  const id = idOf(level, info);
  // A row without an id of its own belongs to what the list was opened for: the address stays as it is.
  if (id === undefined && idsSegment) return idsSegment;
  const parents = (PARENT_IDS[level] ?? []).flatMap(([orgLevel, key]) =>
    info[key] === undefined ? [] : [`${orgLevel}Id=${info[key]}`],
  );
  // 0 stands for an unknown id: no row has it.
  const rowIds = [`${level}Id=${id ?? 0}`, ...parents];
  const isGone = (part: string) =>
    rowIds.some((rowId) => rowId.split('=')[0] === part.split('=')[0]) ||
    BELOW[level].some((below) => part.startsWith(`${below}Id=`));
  return [...rowIds, ...idsSegment.split('&').filter((part) => part && !isGone(part))].join('&');
}

/**
 * The path of a page, below the module's own. That of a list also names the level above, as in
 * "list/stores/regional/…".
 */
export function pathTo(page: Page, ctx: ContextKey, idsSegment = ''): string {
  const { parent } = contexts[ctx];
  const by = page === 'list' && parent ? [contexts[parent].level] : [];
  return [page, ctx, ...by, idsSegment].join('/');
}
