import type { ITaskFilter } from '@mobile/ondra-br-common-components';
import type { FilterCounts } from '../rules/filter-tasks';

/** How the list stands, or would stand once the page's choice is applied. */
export interface ListView {
  order?: string;
  filter: ITaskFilter;
  /**
   * How many options of each group are chosen. `filter` alone doesn't tell: the period "Qualquer" stands in it, too.
   */
  counts?: FilterCounts;
}

const isFiltered = ({ counts = {} }: ListView) => Object.values(counts).some(Boolean);

/** A missing field differs from one in which nothing is chosen. */
function isSame(a: ITaskFilter, b: ITaskFilter): boolean {
  const keys = new Set([...Object.keys(a), ...Object.keys(b)]) as Set<keyof ITaskFilter>;
  return [...keys].every((key) => JSON.stringify(a[key]) === JSON.stringify(b[key]));
}

/** Whether "Aplicar Filtros" has something to do. */
export const canApply = (applied: ListView, chosen: ListView): boolean =>
  applied.order !== chosen.order || !isSame(applied.filter, chosen.filter);

/**
 * Whether "Limpar" has something to do. It clears the applied filter; one that is only chosen goes by leaving the page.
 * While nothing is filtered or chosen, it can still bring back the usual order.
 */
export const canClear = (applied: ListView, chosen: ListView, defaultOrder: string): boolean =>
  isFiltered(applied) || (!isFiltered(chosen) && chosen.order !== defaultOrder);
