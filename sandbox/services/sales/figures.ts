import type { MeasureKey } from '../../../libs/sales-module/src/figures/measures';
import { startOfStoreDay, storeDay } from '../../server/dates';
import { roundToCents } from '../../server/round-to-cents';
import type { World } from '../../server/world';
import { countUsualDays, type SalesLine, shareOfDay } from './sales-lines';

interface Sums {
  gross: number;
  net: number;
  qtdy_items: number;
  mass: number;
  clients: number;
}

const createSums = (): Sums => ({ gross: 0, net: 0, qtdy_items: 0, mass: 0, clients: 0 });

/** The share of the gross sales that is left after taxes and returned goods. */
const NET_SHARE = 0.91;
const ITEMS_PER_CLIENT = 6;

function addLine(sums: Sums, line: SalesLine, units: number): void {
  const gross = roundToCents(units * line.price);
  const net = roundToCents(gross * NET_SHARE);
  sums.gross += gross;
  sums.net += net;
  sums.qtdy_items += Math.round(units);
  sums.mass += roundToCents(net * line.margin);
  sums.clients += Math.round(units) / ITEMS_PER_CLIENT;
}

/** What the service sends. The app may know more measures, which it derives from these. */
const getMeasures = ({ gross, net, qtdy_items, mass, clients }: Sums) => {
  const people = Math.round(clients);
  return {
    gross: roundToCents(gross),
    net: roundToCents(net),
    qtdy_items,
    mass: roundToCents(mass),
    margin: net ? roundToCents((mass / net) * 100) : 0,
    clients: people,
    average_ticket: people ? roundToCents(net / people) : 0,
  } satisfies Partial<Record<MeasureKey, number>>;
};

export interface Comparison {
  filterType?: string;
  isMonth?: boolean;
}

/** A year in whole weeks, so that the weekday stays the same. */
const DAYS_IN_52_WEEKS = 364;

/** The period whose sales are added up, and the past one with which they are compared. */
export function getPeriods(world: World, { filterType, isMonth }: Comparison) {
  const now = world.clock.now();
  // In the stores, the day begins at 3:00 UTC.
  const firstDay = new Date(`${storeDay(now).slice(0, 8)}01T03:00:00.000Z`);
  const from = isMonth ? firstDay : startOfStoreDay(now);
  const getYearBefore = (time: Date) => {
    const before = new Date(time);
    if (filterType === 'dap') before.setUTCFullYear(time.getUTCFullYear() - 1);
    else before.setUTCDate(time.getUTCDate() - DAYS_IN_52_WEEKS);
    return before;
  };
  // Sales are counted up to the last full hour, as the app says above them, so that the answers on one screen add up.
  const hour = Math.floor((now.getTime() - startOfStoreDay(now).getTime()) / 3_600_000);
  return {
    current: { from, until: now },
    past: { from: getYearBefore(from), until: getYearBefore(now) },
    share: shareOfDay(hour),
  };
}

type Periods = ReturnType<typeof getPeriods>;

/**
 * How many usual days each block of the answer stands for, by store. On a usual day a line sells its `unitsPerDay`. Of
 * the last day only `share` counts; 1 is the whole day.
 */
const createDayCounter = ({ current, past, share }: Periods) => {
  const cache = new Map<string, ReturnType<typeof countDays>>();
  const countDays = ({ salesStore }: SalesLine) => ({
    soFar: countUsualDays(salesStore, current, share),
    projected: countUsualDays(salesStore, current, 1),
    past: countUsualDays(salesStore, past, share),
  });
  return (line: SalesLine) => {
    const { id } = line.salesStore.store;
    const days = cache.get(id) ?? countDays(line);
    cache.set(id, days);
    return days;
  };
};

/** A store's budget: this many times what it sold last year (or sells now). */
const BUDGET_FACTOR = 1.04;

/** A row of the service's answer for each group of lines: what was sold, and what the budget wants. */
export function sumByGroup<Info extends object>(
  lines: SalesLine[],
  periods: Periods,
  getKey: (line: SalesLine) => string | number,
  getInfo: (line: SalesLine) => Info,
) {
  const countDays = createDayCounter(periods);
  const groups = new Map<string | number, ReturnType<typeof createGroup>>();
  const createGroup = (line: SalesLine) => ({
    info: getInfo(line),
    soFar: createSums(),
    past: createSums(),
    projected: createSums(),
    budget: createSums(),
    budgetSoFar: createSums(),
    byInvoiceType: new Map<string, { type: string; description: string; sums: Sums }>(),
  });
  for (const line of lines) {
    const key = getKey(line);
    const group = groups.get(key) ?? createGroup(line);
    groups.set(key, group);
    const days = countDays(line);
    const budgetPerDay = (line.unitsPerDayLastYear || line.unitsPerDay) * BUDGET_FACTOR;
    addLine(group.soFar, line, line.unitsPerDay * days.soFar);
    addLine(group.past, line, line.unitsPerDayLastYear * days.past);
    addLine(group.projected, line, line.unitsPerDay * days.projected);
    addLine(group.budget, line, budgetPerDay * days.projected);
    addLine(group.budgetSoFar, line, budgetPerDay * days.soFar);
    const name = `${line.type} ${line.description}`;
    const invoiceType = group.byInvoiceType.get(name) ?? {
      type: line.type,
      description: line.description,
      sums: createSums(),
    };
    group.byInvoiceType.set(name, invoiceType);
    addLine(invoiceType.sums, line, line.unitsPerDay * days.soFar);
  }
  return [...groups.values()].map((group) => ({
    info: { ...group.info, _lastUpdate: periods.current.until.toISOString() },
    indicators: { today: getMeasures(group.soFar), past: getMeasures(group.past) },
    dashboard: {
      budget: getMeasures(group.budget),
      daily_projection: getMeasures(group.projected),
      accumulated_budget_hour: getMeasures(group.budgetSoFar),
      accumulated_last_hour: getMeasures(group.soFar),
    },
    invoiceTypes: [...group.byInvoiceType.values()].map(({ type, description, sums }) => ({
      invoice_type: type,
      invoice_description: description,
      ...getMeasures(sums),
    })),
  }));
}
