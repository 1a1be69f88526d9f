import {
  ELCMPriceType,
  type ITaskFilter,
  origin2Desc,
  type TaskStep,
  type WorkflowStep,
} from '@mobile/ondra-br-common-components';
import { isValidWithin } from './is-valid-within';
import type { ListedTask } from './listed-task';
import { readProp, type TaskProp } from './read-prop';

export interface FilterOption {
  label: string;
  value: string;
}

/** One group of the filter page: what it offers, and which tasks pass when some of it is chosen. */
export interface FilterGroup {
  key: keyof ITaskFilter;
  /**
   * One option for each value that the tasks in view have, or the same ones for every list. Dates have none: they
   * are picked.
   */
  options?: FilterOption[] | ((task: ListedTask) => FilterOption);
  passes(task: ListedTask, chosen: string[]): boolean;
}

const byProp = (
  key: keyof ITaskFilter & TaskProp,
  label: (value: string) => string = (value) => value,
): FilterGroup => ({
  key,
  options: (task) => {
    const value = readProp(task, key);
    return { value, label: label(value) };
  },
  passes: (task, chosen) => chosen.includes(readProp(task, key)),
});

const ALL = '0';
const ON_PROMOTION = '5';

/** Who has a stock adjustment in hand at each of its steps, as the filter names them. */
export const RESPONSIBLE: Partial<Record<TaskStep, string>> = {
  AWAIT_DECISION: 'MANAGER',
  TO_CHECKER: 'TO_CHECKER',
  TO_PREVENTION: 'TO_PREVENTION',
  TO_MANAGER_APPROVAL: 'MANAGER',
  TO_ASSISTANT_TOMA: 'ASSISTANT',
  TO_ASSISTANT_APPROVAL: 'ASSISTANT',
} satisfies Record<WorkflowStep<'ae'>, string>;

const day = (date: string) => date.split('T', 1)[0] ?? '';

export const FILTER_GROUPS = {
  brand: byProp('brand'),
  origin: byProp('origin', (origin) => origin2Desc(origin) ?? ''),
  sector: byProp('sector'),
  curve: {
    ...byProp('curve'),
    options: [
      { label: 'Curva A', value: 'A' },
      { label: 'Curva B', value: 'B' },
      { label: 'Curva C', value: 'C' },
    ],
  },
  ruptureType: {
    key: 'ruptureType',
    options: [
      { label: 'Todos', value: ALL },
      { label: 'Itens faltantes', value: '1' },
      { label: 'Itens substituidos', value: '2' },
    ],
    passes: (task, chosen) =>
      chosen.includes(ALL) || chosen.includes(task.is_product_replaced === true ? '2' : '1'),
  },
  priceType: {
    key: 'priceType',
    options: [
      { label: 'Todos', value: ALL },
      { label: 'Preço Padrão', value: String(ELCMPriceType.NORMAL) },
      { label: 'Preço APD', value: String(ELCMPriceType.APD) },
      { label: 'Preço Clube', value: String(ELCMPriceType.CLUB) },
      { label: 'Promoção', value: ON_PROMOTION },
    ],
    passes: (task, chosen) =>
      chosen.includes(ALL) ||
      (chosen.includes(ON_PROMOTION) && task.is_promo === true) ||
      chosen.every((type) => task.price_types?.includes(Number(type))),
  },
  responsible: {
    key: 'responsible',
    options: [
      { label: 'Conferente', value: 'TO_CHECKER' },
      { label: 'Prevenção', value: 'TO_PREVENTION' },
      { label: 'Gerente de loja', value: 'MANAGER' },
      { label: 'Gestão de Inventário', value: 'ASSISTANT' },
    ],
    passes: ({ internal_status }, chosen) =>
      chosen.includes((internal_status && RESPONSIBLE[internal_status]) ?? ''),
  },
  dateBrigade: {
    key: 'dateBrigade',
    passes: ({ date_brigade }, [from = '', to]) =>
      !date_brigade || (day(date_brigade) >= day(from) && (!to || day(date_brigade) <= day(to))),
  },
  dateValidity: {
    key: 'dateValidity',
    passes: ({ date_validity }, [days]) =>
      !days || !date_validity || isValidWithin(day(date_validity), Number.parseInt(days, 10)),
  },
} satisfies Partial<Record<keyof ITaskFilter, FilterGroup>>;

/** What most kinds are filtered by, in the order of the filter page. */
export const COMMON_FILTERS: FilterGroup[] = [
  FILTER_GROUPS.brand,
  FILTER_GROUPS.origin,
  FILTER_GROUPS.sector,
  FILTER_GROUPS.curve,
];
