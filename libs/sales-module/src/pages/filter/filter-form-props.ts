import type { ContextKey } from '../../contexts/screen-contexts';
import type { ISalesRecord } from '../../records';
import type { BreadCrumbs } from '../../state/bread-crumbs';
import type { SelectedFilters } from './filter-rules';
import type { DialogKind, Options } from './options';

/** The fields of the form: those with a dialog of their own, and two switches. */
export type FormField = DialogKind | 'commercialMode' | 'resultStoresBySector';

/** What the page that opens the filter page passes on. */
export interface FilterRouteState {
  /** Like `ctx`, but a user's list counts as products of the commercial mode (`productsByFlag`…). */
  context?: string;
  /** "list", "dashboard"… */
  filteredPageKind?: string;
  /** The listed sectors, to choose from. */
  sectors?: ISalesRecord[];
  /** The listed products' tags, by code. */
  tags?: Options;
  /** The filter "Tipo de Visão" isn't offered. */
  hiddenVisionType?: boolean;
}

export interface FilterFormProps {
  /** That of the filtered screen. */
  ctx: ContextKey;
  openedWith: FilterRouteState;
  selected: SelectedFilters;
  change(more: Partial<SelectedFilters>): void;
}

/**
 * The names of the listed and selected sectors, by id. Another filter may have taken a selected one off the list:
 * `breadCrumbs` still has its name.
 */
export const sectorNames = (
  { openedWith: { sectors = [] }, selected: { sectorFilter } }: FilterFormProps,
  breadCrumbs: BreadCrumbs,
): Options => ({
  ...Object.fromEntries(
    sectorFilter.map((id) => [id, breadCrumbs[`sectorId=${id}`] ?? String(id)]),
  ),
  ...Object.fromEntries(sectors.map(({ info }) => [info._sectorId, info._sectorName])),
});
