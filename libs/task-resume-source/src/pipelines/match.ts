import type { ITaskFilter } from '@mobile/ondra-br-common-components';
import { clock } from '@mobile/platform';

const DAY = 86_400_000;
const WINDOW = 30 * DAY;
const ALL = '0';

/** How far the user has gone down from all tasks to one. */
export interface IDrillDown {
  activeType: string;
  /** The code of the origin, for tasks of online sales. */
  activeEcommerce?: string;
  activeSection?: string;
}

type Conditions = Record<string, unknown>;

/** What waits in these stores. */
export const pendingMatch = (stores: string[]): Conditions => ({
  created_at: { $gte: new Date(clock.now().getTime() - WINDOW).toISOString() },
  store: { $in: stores },
  state: 'PENDING',
  category: { $in: ['task', 'audit'] },
});

/** Each choice stands for some values of a field; "all" and an unknown one for none. */
const among = (field: string, chosen: string[], values: Record<string, unknown>): Conditions => {
  const wanted = chosen.includes(ALL) ? [] : chosen.flatMap((choice) => values[choice] ?? []);
  return wanted.length > 0 ? { [field]: { $in: wanted } } : {};
};

const FLOW = {
  1: 'TO_STOCK_MANAGER',
  2: 'TO_MANAGER_APPROVAL',
  3: 'TO_STOCK_MANAGER_ADMIN',
};
const PRICE_TYPES = { 1: 1, 2: 2, 3: 3 };
const PROMOTION = '5';
const ROLES = {
  TO_CHECKER: 'TO_CHECKER',
  TO_PREVENTION: 'TO_PREVENTION',
  ASSISTANT: ['TO_ASSISTANT_TOMA', 'TO_ASSISTANT_APPROVAL'],
  MANAGER: ['AWAIT_DECISION', 'TO_MANAGER_APPROVAL'],
};

/** The start of a day, so many days later. */
const dayStart = (day: Date, later = 0) =>
  new Date(Date.UTC(day.getFullYear(), day.getMonth(), day.getDate() + later)).toISOString();

/** The days that the user has picked, whole. */
function checkedWithin([from, to]: string[] = []): Conditions {
  if (!from) return {};
  const last = to ? { $lt: dayStart(new Date(to), 1) } : {};
  return { date_brigade: { $gte: dayStart(new Date(from)), ...last } };
}

function expiresWithin([horizon]: string[] = []): Conditions {
  if (!horizon) return {};
  const days = Number.parseInt(horizon, 10);
  const [today = ''] = clock.today().toISOString().split('T');
  const after = new Date(Date.parse(today) + (1 + (days > 1 ? days : 0)) * DAY).toISOString();
  return { date_validity: { $gte: `${today}T00:00:00.000Z`, $lt: after } };
}

/** What a kind is filtered by beside sector, origin, brand and curve. */
const OWN_FILTERS: Record<string, (filter: ITaskFilter) => Conditions> = {
  are: ({ ruptureType }) => among('is_product_replaced', ruptureType, { 1: false, 2: true }),
  aea: ({ aeaFlow }) => among('internal_status', aeaFlow, FLOW),
  ae: ({ responsible }) => among('internal_status', responsible, ROLES),
  lp: ({ status }) => (status.length > 0 ? { internal_status: { $in: status } } : {}),
  lcm: ({ priceType }) => ({
    ...(priceType.includes(PROMOTION) && { is_promo: true }),
    ...among('price_types', priceType, PRICE_TYPES),
  }),
  av: ({ dateBrigade, dateValidity }) => ({
    ...checkedWithin(dateBrigade),
    ...expiresWithin(dateValidity),
  }),
};

/** What a list of the summary holds. */
export function mountFilter(
  stores: string[],
  { activeType, activeEcommerce, activeSection }: IDrillDown,
  filter?: ITaskFilter,
): Conditions {
  const conditions: Conditions = {
    type: { $in: [activeType] },
    ...pendingMatch(stores),
    ...(activeEcommerce && { origin: activeEcommerce }),
    ...(activeSection && { section: activeSection }),
  };
  if (!filter) return conditions;
  for (const field of ['sector', 'origin', 'brand', 'curve'] as const) {
    if (filter[field]?.length > 0) conditions[field] = { $in: filter[field] };
  }
  return { ...conditions, ...OWN_FILTERS[activeType]?.(filter) };
}

/** The filters that narrow a kind's lists, whether or not it offers them. */
export const narrowingFilters = (kind: string): (keyof ITaskFilter)[] => [
  ...(['brand', 'origin', 'sector', 'curve'] as const),
  ...(OWN_FIELDS[kind] ?? []),
];

const OWN_FIELDS: Record<string, (keyof ITaskFilter)[]> = {
  are: ['ruptureType'],
  aea: ['aeaFlow'],
  ae: ['responsible'],
  lp: ['status'],
  lcm: ['priceType'],
  av: ['dateBrigade', 'dateValidity'],
};
