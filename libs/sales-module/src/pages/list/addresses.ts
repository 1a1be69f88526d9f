import { toCtxIdMap } from '../../contexts/screen-contexts';
import { withId, withoutId } from '../../path/query';
import type { SalesInfo } from '../../records';
import type { ListView } from './list-view';

interface Here {
  by?: string;
  /** The ids that the present address carries. */
  query?: string;
}

const inPlace = (query: string, name: string, id: unknown) =>
  query
    .split('&')
    .map((part) => (part.startsWith(`${name}=`) ? `${name}=${id}` : part))
    .join('&');

/** The same list for another parent, or nothing where the address names none. */
export function siblingAddress(
  { ctx, isSections, isStoresView, isBySector }: ListView,
  info: SalesInfo,
  { by, query }: Here,
): string | undefined {
  if (isBySector && !isSections) return `list/${ctx}/${by}/sectorId=${info._sectorId}`;
  if (isStoresView) {
    return query && `list/${ctx}/${by}/${inPlace(query, 'sectorId', info._sectorId)}`;
  }
  if (!by) return undefined;
  const name = toCtxIdMap[by] ?? '';
  const id = isSections ? info._sectorId : info._id;
  const rest = ctx === 'flags' || ctx === 'regionals' ? undefined : query;
  return `list/${ctx}/${by}/${withId(rest, name, id)}`;
}

/** The dashboard of a row. */
export function dashboardAddress(
  { ctx, isSections, isSectors, isStoresView }: ListView,
  info: SalesInfo,
  { by = '', query = '' }: Here,
  listsOwners: boolean,
): string {
  const to = (name: string, id: unknown) => {
    // A row without an id of its own is part of what the list was opened for.
    const ids = id === undefined && query ? query : withId(query, name, id);
    return `dashboard/${ctx}/${ids}`.replace('&resume', '');
  };
  if (isStoresView) return `dashboard/sectors/${queryOfStore(query, info)}`;
  if (ctx === 'flags') return `dashboard/flags/flagId=${info._id}`;
  if (isSections) return to('sectionId', info._sectionId);
  if (isSectors && listsOwners) return to(toCtxIdMap[by] ?? '', info._id);
  if (isSectors || ctx === 'sectors') return to('sectorId', info._sectorId);
  return to(ctx === 'regionals' ? 'regionalId' : 'storeId', info._id);
}

/** The tapped store in place of the one that the list was opened for. */
function queryOfStore(query: string, { _id, _regionId }: SalesInfo): string {
  const rest = withoutId(query, 'storeId').join('&');
  const moved = _regionId === undefined ? rest : inPlace(rest, 'regionalId', _regionId);
  return [moved, `storeId=${_id}`].filter(Boolean).join('&');
}
