import type { ContextKey } from '../../contexts/screen-contexts';
import type { ISalesRecord } from '../../records';
import type { BreadCrumbs } from '../../state/bread-crumbs';
import type { ChosenFilters } from './filter-rules';
import type { Options } from './options';

/** What the filter page is told by the page that opens it. */
export interface Handed {
  /** The screen context. */
  context?: string;
  /** "list", "dashboard"… */
  page?: string;
  /** The listed sectors, to choose from. */
  sectors?: ISalesRecord[];
  /** Texts of the tags that the listed products carry. */
  tags?: Options;
  /** The filter "Tipo de Visão" isn't offered. */
  hiddenVisionType?: boolean;
}

/** What the parts of the filter page show and change. */
export interface ChoicesProps {
  ctx: ContextKey;
  handed: Handed;
  chosen: ChosenFilters;
  change(more: Partial<ChosenFilters>): void;
}

/**
 * The names of the listed sectors by id. The chosen ones are among them even if another filter has emptied the list.
 */
export const sectorNames = (
  { sectors = [] }: Handed,
  { sectorFilter }: ChosenFilters,
  known: BreadCrumbs,
): Options => ({
  ...Object.fromEntries(sectorFilter.map((id) => [id, known[`sectorId=${id}`] ?? String(id)])),
  ...Object.fromEntries(sectors.map(({ info }) => [info._sectorId, info._sectorName])),
});
