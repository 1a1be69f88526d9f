import type { ContextKey } from '../../contexts/screen-contexts';
import type { ISalesRecord } from '../../records';
import type { BreadCrumbs } from '../../state/bread-crumbs';
import type { SelectedFilters } from './filter-rules';
import type { Options } from './options';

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

interface KnownSectors {
  listed?: ISalesRecord[];
  /** Their ids. Another filter may have taken them off the list: `otherNames` still has their names. */
  selected: number[];
  otherNames: BreadCrumbs;
}

/** The names of the listed and selected sectors, by id. */
export const sectorNames = ({ listed = [], selected, otherNames }: KnownSectors): Options => ({
  ...Object.fromEntries(selected.map((id) => [id, otherNames[`sectorId=${id}`] ?? String(id)])),
  ...Object.fromEntries(listed.map(({ info }) => [info._sectorId, info._sectorName])),
});
