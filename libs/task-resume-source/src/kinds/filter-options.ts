import { origin2Desc } from '@mobile/ondra-br-common-components';
import { type FilterOptions, getKindInfo } from '@mobile/task-kind';
import { optionsOf } from './summary-filters';

/** The values that occur among a kind's tasks. */
export interface IValues {
  sectors?: string[];
  origin?: string[];
  brand?: string[];
}

/** The values as options, sorted by label: there may be hundreds of brands. A brand may come as a number. */
const toSortedOptions = (values: string[] = [], labelOf = (value: string) => value) =>
  values
    .filter(Boolean)
    .map((value) => ({ value, label: String(labelOf(value)) }))
    .sort((a, b) => a.label.localeCompare(b.label, 'pt-BR'));

/** Clearances and price audits can't be filtered by origin. */
const WITHOUT_ORIGINS = ['lp', 'lcm'];

/** The filters of a kind's filter page with their options, in their order. */
export function filterOptions(kind: string, values: IValues = {}): FilterOptions {
  /** One more filter, which only this kind has. */
  const ownFilter = getKindInfo(kind).summaryFilter;
  const origins = WITHOUT_ORIGINS.includes(kind) ? [] : values.origin;
  return {
    brand: toSortedOptions(values.brand),
    origin: toSortedOptions(origins, (code) => origin2Desc(code) ?? code),
    sector: toSortedOptions(values.sectors),
    ...(ownFilter && { [ownFilter]: optionsOf(ownFilter) }),
  };
}
