import {
  type ContextKey,
  contexts,
  isContextKey,
  type Level,
  type Owner,
} from '../contexts/screen-contexts';
import type { SalesInfo } from '../records';
import { idOf } from './entity';

/** What a path of the module names. Fields that its form lacks are absent. */
export interface PathFields {
  context?: string;
  by?: string;
  id?: string;
  prevContext?: string;
  prevId?: string;
}

export function readPath(path: string): PathFields {
  const [, , , third = '', fourth = '', fifth, sixth, seventh] = path.split('/');
  const pieces = path.split('/').length;
  if (pieces === 7) return { prevContext: third, prevId: fourth, context: fifth ?? '', id: sixth };
  if (pieces === 8) {
    return { context: third, prevContext: fourth, prevId: fifth, by: sixth, id: seventh };
  }
  if (path.includes('products') && pieces === 5) return { by: third, id: fourth };
  return { context: third, by: fourth, id: fifth };
}

export type PathIds = Partial<Record<Level, string>>;

const LEVELS: Level[] = ['flag', 'regional', 'store', 'sector', 'section'];
const ENDS_IN_FOURTH = ['dashboard', 'products', 'participation'];

/** The segment with the chosen ids: "storeId=9&regionalId=3". */
export const queryOf = (path: string): string | undefined =>
  path.split('/')[ENDS_IN_FOURTH.some((word) => path.includes(word)) ? 4 : 5] || undefined;

export function idsOf(path: string): PathIds {
  const parts = queryOf(path)?.split('&') ?? [];
  const entries = LEVELS.flatMap((level) => {
    const part = parts.find((it) => it.startsWith(`${level}Id=`));
    return part === undefined ? [] : [[level, part.split('=')[1]]];
  });
  return Object.fromEntries(entries);
}

/** The whole number that a text begins with. */
export function numberIn(text?: string | number): number | undefined {
  const number = Number.parseInt(String(text ?? ''), 10);
  return Number.isNaN(number) ? undefined : number;
}

export type Page = 'list' | 'dashboard' | 'participation' | 'products';

/** What an address says by itself. */
export interface Address {
  /** What follows the module's own path. */
  page: Page | string;
  ctx?: ContextKey;
  ids: PathIds;
  /** The segment that the ids stand in. */
  query?: string;
  /** Of a store that was chosen directly, not on the way down. */
  isShortcut: boolean;
}

export function readAddress(path: string): Address {
  const [, , page = '', ctx] = path.split('/');
  return {
    page,
    // Products of a whole sector are named by their level, unlike all others.
    ctx: isContextKey(ctx) ? ctx : ctx === 'sector' ? 'sectors' : undefined,
    ids: idsOf(path),
    query: queryOf(path),
    isShortcut: path.includes('resume'),
  };
}

/** What goes with another one of a level: a store's region, a section's sector. */
const BELOW: Record<Level, Level[]> = {
  flag: ['regional', 'store'],
  regional: ['store'],
  store: [],
  sector: ['section'],
  section: [],
};

const OWNERS_TOLD: Partial<Record<Level, [Owner, '_regionId' | '_flagId'][]>> = {
  regional: [['flag', '_flagId']],
  store: [
    ['regional', '_regionId'],
    ['flag', '_flagId'],
  ],
};

/**
 * The ids of an address, for another row of a level. They always name whose it is: what the row tells of its owners
 * takes the place of what stood there.
 */
export function withEntity(query = '', level: Level, info: SalesInfo): string {
  const id = idOf(level, info);
  // A row without an id of its own is part of what the list was opened for.
  if (id === undefined && query) return query;
  const told = (OWNERS_TOLD[level] ?? []).flatMap(([owner, key]) =>
    info[key] === undefined ? [] : [`${owner}Id=${info[key]}`],
  );
  const own = [`${level}Id=${id ?? 0}`, ...told];
  const isGone = (part: string) =>
    own.some((it) => it.split('=')[0] === part.split('=')[0]) ||
    BELOW[level].some((below) => part.startsWith(`${below}Id=`));
  return [...own, ...query.split('&').filter((part) => part && !isGone(part))].join('&');
}

/** Where a page of the module is. Lists also say under what they hang. */
export function pathTo(page: Page, ctx: ContextKey, query = ''): string {
  const { above } = contexts[ctx];
  const by = page === 'list' && above ? [contexts[above].level] : [];
  return [page, ctx, ...by, query].join('/');
}
