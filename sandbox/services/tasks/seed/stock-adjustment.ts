import type { Task, TaskStep } from '../task';
import { DAY_MINUTES, HOUR_MINUTES, type Shop } from './shop';

/** The steps of a stock adjustment (`ae`), in their order. `stage` is a place in this list: how far one has come. */
const STAGES = [
  'TO_CHECKER',
  'TO_PREVENTION',
  'TO_MANAGER_APPROVAL',
  'TO_ASSISTANT_TOMA',
  'TO_ASSISTANT_APPROVAL',
  'ADJUSTED',
] as const;

/** What else has happened to an adjustment. */
interface Road {
  origin?: string;
  /** The manager or the reviewer asked for another count. */
  isReturned?: boolean;
  isRejected?: boolean;
}

/** The history of an adjustment that has come to this stage, and what was counted on the way. */
function historyUpTo(shop: Shop, age: number, stage: number, { isReturned, isRejected }: Road) {
  const { random } = shop;
  const hall = random.int(0, 24);
  const deposit = random.int(0, 36);
  const counted = { count_sales_hall: hall, count_deposit: deposit };
  const steps: [role: string, action: string, more?: Partial<TaskStep>][] = [
    ['MANAGER', 'STARTED'],
    ['CHECKER', 'COUNTED', counted],
    ['PREVENTION', 'COUNTED', { justification_action: 'Contagem conferida com o repositor.' }],
    ['MANAGER', 'APPROVED'],
    ['ASSISTANT_TOMA', 'APPROVED'],
    ['ASSISTANT_APPROVE', 'APPROVED'],
  ];
  const taken = steps.slice(0, stage + 1);
  if (isReturned) {
    const asked = { justification_action: 'Contar também a ponta de gôndola.' };
    taken.splice(1, 0, ['CHECKER', 'COUNTED', counted], ['PREVENTION', 'RETURNED', asked]);
  }
  if (isRejected)
    taken.push(['MANAGER', 'REJECTED', { justification_action: 'Pendência de vendas' }]);
  const history = taken.map(([role, action, more], i) =>
    shop.step(age * (1 - i / taken.length), role, action, more),
  );
  const isCounted = stage > 0;
  return {
    history,
    ...(isCounted && { current_count_sales_hall: hall, current_count_deposit: deposit }),
    ...(!isCounted && isReturned && { current_count_sales_hall: 0, current_count_deposit: 0 }),
  };
}

function adjustment(shop: Shop, age: number, stage: number, road: Road = {}): Task {
  const product = shop.product();
  const isOver = road.isRejected || stage === STAGES.length - 1;
  return shop.add(
    'ae',
    age,
    {
      origin: road.origin ?? shop.random.pick(['AE', 'AE', 'CM', 'ARE', 'RG', 'ASV']),
      generate_by: 'app',
      stock_origin: '0001',
      weight_variable: product.unit === 'KG',
      internal_status: isOver ? 'COMPLETED' : STAGES[stage],
      ...historyUpTo(shop, age, stage, road),
      ...(isOver && shop.closed(age / 8)),
    },
    product,
  );
}

/** The nightly job found a stock below zero, and somebody has to decide what to do. */
function negativeStock(shop: Shop, age: number): void {
  const product = shop.product();
  shop.add(
    'ae',
    age,
    {
      origin: 'RIN',
      internal_status: 'AWAIT_DECISION',
      stock: -shop.random.int(1, 14),
      stock_origin: '0001',
      weight_variable: product.unit === 'KG',
      history: [shop.step(age, 'SYSTEM', 'CREATED')],
    },
    product,
  );
}

/** A manager has discarded the alert on a stock below zero. */
function discarded(shop: Shop, age: number): void {
  const closed = shop.closed(age / 2, 'DISCARTED');
  const motive = { justification_action: 'Erro de lançamento' };
  const history = [
    shop.step(age, 'SYSTEM', 'CREATED'),
    shop.step(age / 2, 'MANAGER', 'DISCARTED', motive),
  ];
  shop.add('ae', age, { origin: 'RIN', internal_status: 'DISCARTED', history, ...closed });
}

/** Each round has open adjustments in every step, and an alert on a stock below zero. */
export function stockAdjustments(shop: Shop, rounds: number): void {
  const { random } = shop;
  const age = () => random.int(HOUR_MINUTES, 5 * DAY_MINUTES);
  shop.times(rounds, () => {
    shop.times(STAGES.length - 1, (stage) => adjustment(shop, age(), stage));
    adjustment(shop, age(), 0);
    adjustment(shop, age(), 1);
    negativeStock(shop, random.int(2 * HOUR_MINUTES, 30 * HOUR_MINUTES));
  });
  if (shop.isMain) adjustment(shop, age(), 0, { isReturned: true });
}

/** Adjustments of the last week, ended in every way that there is. */
export function closedAdjustments(shop: Shop, count: number): void {
  const { random } = shop;
  shop.times(count, (i) => {
    const age = random.int(2 * HOUR_MINUTES, 7 * DAY_MINUTES - HOUR_MINUTES);
    if (i % 6 === 3) discarded(shop, age);
    else if (i % 6 === 4) adjustment(shop, age, 2, { isRejected: true });
    else if (i % 12 === 5) shop.add('ae', age, shop.closed(age / 2, 'CANCELED'));
    else adjustment(shop, age, STAGES.length - 1, { isReturned: i % 5 === 0 });
  });
}
