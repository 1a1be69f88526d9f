import type { ITaskFilter, TaskStep, WorkflowStep } from '@mobile/ondra-br-common-components';
import { clock } from '@mobile/platform';
import { FILTER_GROUPS, type FilterOptions, factsOf, RESPONSIBLE } from '@mobile/task-kind';

export type Conditions = Record<string, unknown>;

interface SummaryFilter {
  /** What it offers, where that isn't what the tasks have, or a day. */
  options?: FilterOptions[keyof ITaskFilter];
  /** What the service is asked for; nothing for what is no choice. */
  ask(chosen: string[]): Conditions;
}

const DAY = 86_400_000;
const ALL = '0';

const option = (value: string, label: string) => ({ value, label });

const oneOf =
  (field: string) =>
  (chosen: string[]): Conditions =>
    chosen.length > 0 ? { [field]: { $in: chosen } } : {};

/** Each choice stands for some values of a field; "all" and an unknown one for none. */
const among =
  (field: string, values: Record<string, unknown>) =>
  (chosen: string[]): Conditions =>
    oneOf(field)(
      chosen.includes(ALL) ? [] : (chosen.flatMap((it) => values[it] ?? []) as string[]),
    );

/** The steps of a workflow by the choice that stands for them. */
function atSteps(choices: Partial<Record<TaskStep, string>>) {
  const steps: Record<string, string[]> = {};
  for (const [step, choice] of Object.entries(choices)) {
    steps[choice] = [...(steps[choice] ?? []), step];
  }
  return among('internal_status', steps);
}

const askPrices = among('price_types', { 1: 1, 2: 2, 3: 3 });
const PROMOTION = '5';

/** The start of a day, so many days later. */
const dayStart = (day: Date, later = 0) =>
  new Date(Date.UTC(day.getFullYear(), day.getMonth(), day.getDate() + later)).toISOString();

/** All of a filter in one place. The summary has words of its own for some. */
const SUMMARY_FILTERS: Record<keyof ITaskFilter, SummaryFilter> = {
  brand: { ask: oneOf('brand') },
  origin: { ask: oneOf('origin') },
  sector: { ask: oneOf('sector') },
  curve: { options: FILTER_GROUPS.curve.options, ask: oneOf('curve') },
  responsible: {
    options: FILTER_GROUPS.responsible.options,
    ask: atSteps(RESPONSIBLE),
  },
  status: {
    options: [option('VIEWED', 'Visualizado'), option('NOT_VIEWED', 'Não visualizado')],
    ask: oneOf('internal_status'),
  },
  priceType: {
    options: [
      option(ALL, 'Todos'),
      option('1', 'Normal'),
      option('2', 'Oferta'),
      option('3', 'Preço Clube'),
      option(PROMOTION, 'Promoção'),
    ],
    ask: (chosen) => ({
      ...(chosen.includes(PROMOTION) && { is_promo: true }),
      ...askPrices(chosen),
    }),
  },
  ruptureType: {
    options: FILTER_GROUPS.ruptureType.options,
    ask: among('is_product_replaced', { 1: false, 2: true }),
  },
  aeaFlow: {
    options: [
      option(ALL, 'Todos'),
      option('1', 'Gestor de Estoque Loja'),
      option('2', 'Gerente de Loja'),
      option('3', 'Gestor de Estoque ADM'),
    ],
    ask: atSteps({
      TO_STOCK_MANAGER: '1',
      TO_MANAGER_APPROVAL: '2',
      TO_STOCK_MANAGER_ADMIN: '3',
    } satisfies Record<WorkflowStep<'aea'>, string>),
  },
  dateBrigade: {
    /** The days that the user has picked, whole. */
    ask([from, to]) {
      if (!from) return {};
      const last = to ? { $lt: dayStart(new Date(to), 1) } : {};
      return { date_brigade: { $gte: dayStart(new Date(from)), ...last } };
    },
  },
  dateValidity: {
    ask([horizon]) {
      if (!horizon) return {};
      const days = Number.parseInt(horizon, 10);
      const today = clock.todayDateString();
      const after = new Date(Date.parse(today) + (1 + (days > 1 ? days : 0)) * DAY).toISOString();
      return { date_validity: { $gte: `${today}T00:00:00.000Z`, $lt: after } };
    },
  },
};

/** The filters that narrow a kind's lists, whether or not it offers them. */
export function filtersOf(kind: string): (keyof ITaskFilter)[] {
  const { summaryFilter = 'curve', hasDateFilters } = factsOf(kind);
  const dates = hasDateFilters ? (['dateBrigade', 'dateValidity'] as const) : [];
  return [...new Set(['brand', 'origin', 'sector', 'curve', summaryFilter, ...dates] as const)];
}

export const optionsOf = (filter: keyof ITaskFilter) => SUMMARY_FILTERS[filter].options ?? [];

/** What the service is asked for by all that narrows a kind's lists. */
export const conditionsOf = (kind: string, filter: ITaskFilter): Conditions =>
  Object.assign({}, ...filtersOf(kind).map((it) => SUMMARY_FILTERS[it].ask(filter[it] ?? [])));
