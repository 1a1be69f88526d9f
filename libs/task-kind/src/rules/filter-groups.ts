import {
  ELCMPriceType,
  type ITaskFilter,
  origin2Desc,
  type TaskStep,
  type WorkflowStep,
} from '@mobile/ondra-br-common-components';
import {
  ALL,
  atSteps,
  type Conditions,
  inNextDays,
  inPeriod,
  oneOf,
  oneOfMapped,
} from './filter-conditions';
import { isValidWithin } from './is-valid-within';
import type { ListedTask } from './listed-task';
import { hasPriceType } from './price-types';
import { readProp, type TaskProp } from './read-prop';
import { WHOLESALE_ROLE_AT_STEP, WHOLESALE_ROLE_NAMES } from './wholesale-roles';

export interface FilterOption {
  label: string;
  value: string;
}

/** One filter. The app filters the store's own lists (`passes`), the service those of the summary (`toConditions`). */
export interface FilterGroup {
  key: keyof ITaskFilter;
  title: string;
  /** Whether the filter page under that address offers it; all do when missing. */
  isOfferedOn?(pathname: string): boolean;
  /**
   * A fixed list, or a function that makes an option of a task's value: then the filter offers the values that the
   * listed tasks have. The filters by a date have none: see `DateFilters`.
   */
  options?: FilterOption[] | ((task: ListedTask) => FilterOption);
  /** What the summary offers, where it has words of its own. */
  summaryOptions?: FilterOption[];
  /** Missing for filters that only the summary has. */
  passes?(task: ListedTask, chosen: string[]): boolean;
  toConditions(chosen: string[]): Conditions;
}

const option = (value: string, label: string): FilterOption => ({ value, label });
const optionsOf = (labels: Record<string, string>): FilterOption[] =>
  Object.entries(labels).map(([value, label]) => option(value, label));

const byProp = <Key extends keyof ITaskFilter & TaskProp>(
  key: Key,
  title: string,
  label: (value: string) => string = (value) => value,
) => ({
  key,
  title,
  options: (task: ListedTask): FilterOption => {
    const value = readProp(task, key);
    return { value, label: label(value) };
  },
  passes: (task: ListedTask, chosen: string[]) => chosen.includes(readProp(task, key)),
  toConditions: oneOf(key),
});

const ON_PROMOTION = '5';
/** The choices are texts, and the service's price types numbers. A promotion has a condition of its own. */
const priceTypeConditions = oneOfMapped('price_types', { 1: 1, 2: 2, 3: 3 });

/** Who can have a stock adjustment in hand, by the value in the filter. */
const RESPONSIBLE = {
  TO_CHECKER: 'Conferente',
  TO_PREVENTION: 'Prevenção',
  MANAGER: 'Gerente de loja',
  ASSISTANT: 'Gestão de Inventário',
};

const RESPONSIBLE_AT: Partial<Record<TaskStep, string>> = {
  AWAIT_DECISION: 'MANAGER',
  TO_CHECKER: 'TO_CHECKER',
  TO_PREVENTION: 'TO_PREVENTION',
  TO_MANAGER_APPROVAL: 'MANAGER',
  TO_ASSISTANT_TOMA: 'ASSISTANT',
  TO_ASSISTANT_APPROVAL: 'ASSISTANT',
} satisfies Record<WorkflowStep<'ae'>, keyof typeof RESPONSIBLE>;

/** In the filter of wholesale adjustments, a role is chosen by its number. */
const wholesaleCode = (role: string) => `${Object.keys(WHOLESALE_ROLE_NAMES).indexOf(role) + 1}`;

/** The filter pages of those who oversee the work: the management of stock adjustments (`ae`), and the summary. */
const isForOverseers = (pathname: string) =>
  /^\/task\/ae\/management\/filter$|resume/.test(pathname);

const day = (date: string) => date.split('T', 1)[0] ?? '';

/** All filters of the app's task lists. Each kind picks its own from them. */
export const FILTER_GROUPS = {
  brand: byProp('brand', 'Marca'),
  origin: byProp('origin', 'Origem da Tarefa', (origin) => origin2Desc(origin) ?? ''),
  sector: byProp('sector', 'Setor'),
  curve: {
    ...byProp('curve', 'Curva de Venda'),
    options: [
      { label: 'Curva A', value: 'A' },
      { label: 'Curva B', value: 'B' },
      { label: 'Curva C', value: 'C' },
    ],
  },
  ruptureType: {
    key: 'ruptureType',
    title: 'Tipo de Ruptura',
    options: [
      { label: 'Todos', value: ALL },
      { label: 'Itens faltantes', value: '1' },
      { label: 'Itens substituidos', value: '2' },
    ],
    passes: (task, chosen) =>
      chosen.includes(ALL) || chosen.includes(task.is_product_replaced === true ? '2' : '1'),
    toConditions: oneOfMapped('is_product_replaced', { 1: false, 2: true }),
  },
  priceType: {
    key: 'priceType',
    title: 'Tipo de Preço',
    options: [
      { label: 'Todos', value: ALL },
      { label: 'Preço Padrão', value: String(ELCMPriceType.NORMAL) },
      { label: 'Preço APD', value: String(ELCMPriceType.APD) },
      { label: 'Preço Clube', value: String(ELCMPriceType.CLUB) },
      { label: 'Promoção', value: ON_PROMOTION },
    ],
    summaryOptions: [
      option(ALL, 'Todos'),
      option('1', 'Normal'),
      option('2', 'Oferta'),
      option('3', 'Preço Clube'),
      option(ON_PROMOTION, 'Promoção'),
    ],
    // All chosen price types must have changed, while the service looks for any of them. "Promoção" is none of them:
    // together with it, only products on promotion pass.
    passes: (task, chosen) =>
      chosen.includes(ALL) ||
      (chosen.includes(ON_PROMOTION) && task.is_promo === true) ||
      chosen.every((type) => hasPriceType(task, Number(type))),
    toConditions: (chosen) => ({
      ...(chosen.includes(ON_PROMOTION) && { is_promo: true }),
      ...priceTypeConditions(chosen),
    }),
  },
  responsible: {
    key: 'responsible',
    title: 'Responsável',
    isOfferedOn: (pathname) => isForOverseers(pathname) || pathname === '/task/ae/tool/filter',
    options: optionsOf(RESPONSIBLE),
    passes: ({ internal_status }, chosen) =>
      chosen.includes((internal_status && RESPONSIBLE_AT[internal_status]) ?? ''),
    toConditions: atSteps(RESPONSIBLE_AT),
  },
  /** The options here are those of `lp`; `ae` has others, in its own `filters.ts`. */
  status: {
    key: 'status',
    title: 'Situação',
    isOfferedOn: isForOverseers,
    summaryOptions: optionsOf({
      VIEWED: 'Visualizado',
      NOT_VIEWED: 'Não visualizado',
    } satisfies Record<WorkflowStep<'lp'>, string>),
    toConditions: oneOf('internal_status'),
  },
  aeaFlow: {
    key: 'aeaFlow',
    title: 'Responsável',
    summaryOptions: [
      option(ALL, 'Todos'),
      ...Object.entries(WHOLESALE_ROLE_NAMES).map(([role, name]) =>
        option(wholesaleCode(role), name),
      ),
    ],
    toConditions: atSteps(
      Object.fromEntries(
        Object.entries(WHOLESALE_ROLE_AT_STEP).map(([step, role]) => [step, wholesaleCode(role)]),
      ),
    ),
  },
  dateBrigade: {
    key: 'dateBrigade',
    title: 'Data de brigada',
    // A task without the date stays listed: the user may be looking for it.
    passes: ({ date_brigade }, [from = '', to]) =>
      !date_brigade || (day(date_brigade) >= day(from) && (!to || day(date_brigade) <= day(to))),
    toConditions: inPeriod('date_brigade'),
  },
  dateValidity: {
    key: 'dateValidity',
    title: 'Data de validade',
    passes: ({ date_validity }, [daysFromToday]) =>
      !daysFromToday ||
      !date_validity ||
      isValidWithin(day(date_validity), Number.parseInt(daysFromToday, 10)),
    toConditions: inNextDays('date_validity'),
  },
} satisfies { [Key in keyof Required<ITaskFilter>]: FilterGroup & { key: Key } };

/** What most kinds are filtered by, in the order of the filter page. */
export const COMMON_FILTERS: FilterGroup[] = [
  FILTER_GROUPS.brand,
  FILTER_GROUPS.origin,
  FILTER_GROUPS.sector,
  FILTER_GROUPS.curve,
];
