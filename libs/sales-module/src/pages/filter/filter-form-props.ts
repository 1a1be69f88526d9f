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

interface KnownSectors {
  listed?: ISalesRecord[];
  /** Their ids. Another filter may have taken them off the list: bread crumbs still know their names. */
  selected: number[];
  breadCrumbs: BreadCrumbs;
}

/** The names of the listed and of the selected sectors, by id. */
export const sectorNames = ({ listed = [], selected, breadCrumbs }: KnownSectors): Options => ({
  ...Object.fromEntries(selected.map((id) => [id, breadCrumbs[`sectorId=${id}`] ?? String(id)])),
  ...Object.fromEntries(listed.map(({ info }) => [info._sectorId, info._sectorName])),
});
