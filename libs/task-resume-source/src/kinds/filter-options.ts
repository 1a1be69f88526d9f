import { type ITaskFilter, origin2Desc } from '@mobile/ondra-br-common-components';
import { FILTER_GROUPS, type FilterOptions, factsOf } from '@mobile/task-kind';

/** What the tasks of a kind have. */
export interface IValues {
  sectors?: string[];
  origin?: string[];
  brand?: string[];
}

const option = (value: string, label = value) => ({ value, label });
/** The service gives them in any order; hundreds of stores have more brands than anyone reads through. */
const optionsOf = (values: string[] = [], labelOf = (value: string) => value) =>
  values
    .filter(Boolean)
    .map((value) => option(value, labelOf(value)))
    .sort((a, b) => a.label.localeCompare(b.label, 'pt-BR'));

/** What some kinds are filtered by beside what their tasks hold. The summary has words of its own for prices. */
const OWN_OPTIONS: FilterOptions = {
  responsible: FILTER_GROUPS.responsible.options,
  status: [option('VIEWED', 'Visualizado'), option('NOT_VIEWED', 'Não visualizado')],
  curve: FILTER_GROUPS.curve.options,
  priceType: [
    option('0', 'Todos'),
    option('1', 'Normal'),
    option('2', 'Oferta'),
    option('3', 'Preço Clube'),
    option('5', 'Promoção'),
  ],
  ruptureType: FILTER_GROUPS.ruptureType.options,
  aeaFlow: [
    option('0', 'Todos'),
    option('1', 'Gestor de Estoque Loja'),
    option('2', 'Gerente de Loja'),
    option('3', 'Gestor de Estoque ADM'),
  ],
};

const WITHOUT_ORIGINS = ['lp', 'lcm'];

/** The groups of a kind's filter page, in their order. */
export function filterOptions(kind: string, values: IValues = {}): FilterOptions {
  const own = factsOf(kind).summaryFilter as keyof ITaskFilter | undefined;
  const origins = WITHOUT_ORIGINS.includes(kind) ? [] : values.origin;
  return {
    brand: optionsOf(values.brand),
    origin: optionsOf(origins, (code) => origin2Desc(code) ?? code),
    sector: optionsOf(values.sectors),
    ...(own && { [own]: OWN_OPTIONS[own] }),
  };
}
