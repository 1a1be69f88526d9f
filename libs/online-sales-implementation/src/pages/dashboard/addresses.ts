import {
  type ContextKey,
  currentNextCtx,
  isSectionContext,
  levelByVisionType,
  queryOf,
  type SalesInfo,
  toCtxIdMap,
  withId,
} from '@mobile/sales-module';

const OWNERS = { flags: 1, regionals: 2, stores: 3 } as const;

/** What a row is made of: the regions of a banner, the products of a section. */
export function nextLevel(ctx: ContextKey, info: SalesInfo, path: string): string {
  const query = queryOf(path);
  if (isSectionContext(ctx)) {
    return `products/${ctx}/${withId(query, 'sectionId', info._sectionId)}`;
  }
  const next = currentNextCtx[ctx];
  const vision = OWNERS[ctx as keyof typeof OWNERS];
  if (!vision) return `list/${next}/sector/${withId(query, 'sectorId', info._sectorId)}`;
  const level = levelByVisionType[vision];
  return `list/${next}/${level}/${withId(query, toCtxIdMap[level] ?? '', info._id)}`;
}

/** The same dashboard for a sibling. */
export function siblingAddress(ctx: ContextKey, name: string, id: unknown, path: string): string {
  return `dashboard/${ctx}/${withId(ctx === 'flags' ? undefined : queryOf(path), name, id)}`;
}
