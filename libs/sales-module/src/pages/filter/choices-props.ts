import type { ContextKey } from '../../contexts/screen-contexts';
import type { ISalesRecord } from '../../records';
import type { BreadCrumbs } from '../../state/trail';
import type { ChosenFilters } from './filter-rules';
import type { Options } from './options';

/** What the page that leads to the filters hands over. */
export interface Handed {
  context?: string;
  page?: string;
  sectors?: ISalesRecord[];
  /** Texts of the tags that the listed products carry. */
  tags?: Options;
  hiddenVisionType?: boolean;
}

/** What the page's parts show and change. */
export interface ChoicesProps {
  ctx: ContextKey;
  handed: Handed;
  chosen: ChosenFilters;
  change(more: Partial<ChosenFilters>): void;
}

/** Of the sectors that are listed, and of the chosen ones: another filter may have emptied the list. */
export const sectorNames = (
  { sectors = [] }: Handed,
  { sectorFilter }: ChosenFilters,
  known: BreadCrumbs,
): Options => ({
  ...Object.fromEntries(sectorFilter.map((id) => [id, known[`sectorId=${id}`] ?? String(id)])),
  ...Object.fromEntries(sectors.map(({ info }) => [info._sectorId, info._sectorName])),
});
