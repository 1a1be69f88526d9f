import type { ContextKey } from '../../contexts/screen-contexts';
import type { ISalesRecord } from '../../records';
import type { BreadCrumbs } from '../../state/bread-crumbs';
import type { SelectedFilters } from './filter-rules';
import type { Options } from './options';

/** What the page that opens the filter page passes on. */
export interface FilterRouteState {
  /** The context of the screen that is filtered. For a user's list, that of products in the commercial mode. */
  context?: string;
  /** The kind of page that is filtered: "list", "dashboard"… */
  filteredPage?: string;
  /** The listed sectors, to choose from. */
  sectors?: ISalesRecord[];
  /** Texts of the tags that the listed products carry. */
  tags?: Options;
  /** The filter "Tipo de Visão" isn't offered. */
  hiddenVisionType?: boolean;
}

/** What the parts of the filter page show and change. */
export interface FilterFormProps {
  ctx: ContextKey;
  routeState: FilterRouteState;
  selected: SelectedFilters;
  change(more: Partial<SelectedFilters>): void;
}

/**
 * The names of the listed sectors by id. The selected ones are among them even if another filter has emptied the list.
 */
export const sectorNames = (
  { sectors = [] }: FilterRouteState,
  { sectorFilter }: SelectedFilters,
  known: BreadCrumbs,
): Options => ({
  ...Object.fromEntries(sectorFilter.map((id) => [id, known[`sectorId=${id}`] ?? String(id)])),
  ...Object.fromEntries(sectors.map(({ info }) => [info._sectorId, info._sectorName])),
});
