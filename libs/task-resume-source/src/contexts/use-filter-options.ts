import { useAnswer } from '@mobile/feature-kit';
import { type ITaskFilter, origin2Desc } from '@mobile/ondra-br-common-components';
import { FILTER_GROUPS, type FilterOptions, factsOf } from '@mobile/task-kind';
import { useCallback } from 'react';
import { taskFilterCapabilities } from '../pipelines/pipelines';
import { findRows } from './find-rows';
import { usePageStores } from './resume';
import { useComplaint } from './use-complaint';

interface IValues {
  sectors?: string[];
  origin?: string[];
  brand?: string[];
}

const option = (value: string, label = value) => ({ value, label });
const optionsOf = (values: string[] = [], labelOf = (value: string) => value) =>
  values.filter(Boolean).map((value) => option(value, labelOf(value)));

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

/** What the tasks of a kind can be filtered by: first the groups, then what each holds. */
export function useFilterOptions(kind: string): FilterOptions {
  const stores = usePageStores();
  const ask = useCallback(async () => {
    const [values = {}] = await findRows<IValues>(stores, taskFilterCapabilities(stores, kind));
    return values;
  }, [stores, kind]);
  const { answer, hasFailed } = useAnswer(ask);
  useComplaint(hasFailed, 'Erro ao pesquisar os filtros disponíveis.');
  return filterOptions(kind, answer);
}
