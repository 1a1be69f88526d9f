import type { ITaskFilter } from '@mobile/ondra-br-common-components';
import type { FilterOptions } from '../rules/filter-tasks';

type Group = keyof ITaskFilter;

const OVERSEEING = /^\/task\/ae\/management\/filter$|resume/;

/** Who does the work and how far it has come only matters to those who oversee it. */
function hiddenOn(pathname: string): Group[] {
  if (OVERSEEING.test(pathname)) return [];
  return pathname === '/task/ae/tool/filter' ? ['status'] : ['responsible', 'status'];
}

/** The groups that the filter page under this address offers, in the caller's order. */
export function shownGroups(options: FilterOptions | undefined, pathname: string): Group[] {
  const hidden = hiddenOn(pathname);
  return (Object.keys(options ?? {}) as Group[]).filter((group) => !hidden.includes(group));
}
