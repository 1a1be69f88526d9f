import type { MeasureKey } from '../../../libs/sales-module/src/figures/measures';
import { startOfStoreDay, storeDay } from '../../server/dates';
import { roundToCents } from '../../server/round-to-cents';
import type { World } from '../../server/world';
import { daysOf, type Line, type Period, shareOfDay } from './lines';

interface Sums {
  gross: number;
  net: number;
  qtdy_items: number;
  mass: number;
  clients: number;
}

const none = (): Sums => ({ gross: 0, net: 0, qtdy_items: 0, mass: 0, clients: 0 });

/** The share of the gross sales that is left after taxes and returned goods. */
const NET = 0.91;
const ITEMS_A_CLIENT = 6;

function add(sums: Sums, line: Line, units: number): void {
  const gross = roundToCents(units * line.price);
  const net = roundToCents(gross * NET);
  sums.gross += gross;
  sums.net += net;
  sums.qtdy_items += Math.round(units);
  sums.mass += roundToCents(net * line.margin);
  sums.clients += Math.round(units) / ITEMS_A_CLIENT;
}

/** What the service sends. The app may know more measures, which it derives from these. */
const measures = ({ gross, net, qtdy_items, mass, clients }: Sums) => {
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
const YEAR = 364;

/**
 * The period whose sales are added up, and the past one with which they are compared: for "daps" the same weekday of
 * last year, for "dap" the same date.
 */
export function periodsOf(world: World, { filterType, isMonth }: Comparison) {
  const now = world.clock.now();
  const firstDay = new Date(`${storeDay(now).slice(0, 8)}01T03:00:00.000Z`);
  const from = isMonth ? firstDay : startOfStoreDay(now);
  const yearBefore = (time: Date) => {
    const before = new Date(time);
    if (filterType === 'dap') before.setUTCFullYear(time.getUTCFullYear() - 1);
    else before.setUTCDate(time.getUTCDate() - YEAR);
    return before;
  };
  // Sales are counted up to the last full hour, as the app says above them. So the answers that a screen shows side by
  // side add up.
  const hour = Math.floor((now.getTime() - startOfStoreDay(now).getTime()) / 3_600_000);
  return {
    today: { from, now },
    past: { from: yearBefore(from), now: yearBefore(now) },
    share: shareOfDay(hour),
  };
}

type Periods = ReturnType<typeof periodsOf>;

/** What a store's usual day is multiplied by, for each block of the answer. */
const factorsOf = ({ today, past, share }: Periods) => {
  const known = new Map<string, ReturnType<typeof factors>>();
  const factors = (line: Line) => {
    const days = (period: Period, part: number) => daysOf(line.place, period, part);
    return {
      now: days(today, share),
      whole: days(today, 1),
      past: days(past, share),
    };
  };
  return (line: Line) => {
    const { id } = line.place.store;
    const found = known.get(id) ?? factors(line);
    known.set(id, found);
    return found;
  };
};

/** A store's goal: this many times what it sold last year. */
const GOAL = 1.04;

/** Rows of an answer: the lines of each group added up. */
export function addUp<Info extends object>(
  lines: Line[],
  periods: Periods,
  groupOf: (line: Line) => string | number,
  infoOf: (line: Line) => Info,
) {
  const factors = factorsOf(periods);
  const groups = new Map<string | number, ReturnType<typeof newGroup>>();
  const newGroup = (line: Line) => ({
    info: infoOf(line),
    now: none(),
    past: none(),
    whole: none(),
    goal: none(),
    goalByNow: none(),
    invoices: new Map<string, { type: string; description: string; sums: Sums }>(),
  });
  for (const line of lines) {
    const key = groupOf(line);
    const group = groups.get(key) ?? newGroup(line);
    groups.set(key, group);
    const days = factors(line);
    add(group.now, line, line.units * days.now);
    add(group.past, line, line.before * days.past);
    add(group.whole, line, line.units * days.whole);
    add(group.goal, line, (line.before || line.units) * GOAL * days.whole);
    add(group.goalByNow, line, (line.before || line.units) * GOAL * days.now);
    const name = `${line.type} ${line.description}`;
    const invoice = group.invoices.get(name) ?? {
      type: line.type,
      description: line.description,
      sums: none(),
    };
    group.invoices.set(name, invoice);
    add(invoice.sums, line, line.units * days.now);
  }
  return [...groups.values()].map((group) => ({
    info: { ...group.info, _lastUpdate: periods.today.now.toISOString() },
    indicators: { today: measures(group.now), past: measures(group.past) },
    dashboard: {
      budget: measures(group.goal),
      daily_projection: measures(group.whole),
      accumulated_budget_hour: measures(group.goalByNow),
      accumulated_last_hour: measures(group.now),
    },
    invoiceTypes: [...group.invoices.values()].map(({ type, description, sums }) => ({
      invoice_type: type,
      invoice_description: description,
      ...measures(sums),
    })),
  }));
}
