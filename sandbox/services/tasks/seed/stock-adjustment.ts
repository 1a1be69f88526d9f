import type { Task, TaskStep } from '../task';
import { MINUTES_PER_DAY, MINUTES_PER_HOUR, type TaskSeeder } from './task-seeder';

/**
 * The steps of a stock adjustment (`ae`), in their order. `stage` is an index in this list. Rejected adjustments are
 * "COMPLETED", too.
 */
const STAGES = [
  'TO_CHECKER',
  'TO_PREVENTION',
  'TO_MANAGER_APPROVAL',
  'TO_ASSISTANT_TOMA',
  'TO_ASSISTANT_APPROVAL',
  'COMPLETED',
] as const;

interface AdjustmentOptions {
  origin?: string;
  /** The prevention staff have asked for another count. */
  isReturned?: boolean;
  isRejected?: boolean;
}

/** The history of an adjustment that has come to this stage, and what was counted on the way. */
function createHistory(
  seeder: TaskSeeder,
  minutesOld: number,
  stage: number,
  { isReturned, isRejected }: AdjustmentOptions,
) {
  const { random } = seeder;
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
  const stepsTaken = steps.slice(0, stage + 1);
  if (isReturned) {
    const request = { justification_action: 'Contar também a ponta de gôndola.' };
    stepsTaken.splice(1, 0, ['CHECKER', 'COUNTED', counted], ['PREVENTION', 'RETURNED', request]);
  }
  if (isRejected)
    stepsTaken.push(['MANAGER', 'REJECTED', { justification_action: 'Pendência de vendas' }]);
  const history = stepsTaken.map(([role, action, more], i) =>
    seeder.createStep(minutesOld * (1 - i / stepsTaken.length), role, action, more),
  );
  const isCounted = stage > 0;
  return {
    history,
    ...(isCounted && { current_count_sales_hall: hall, current_count_deposit: deposit }),
    // The service sets the counts to 0 when the task goes back to the checker.
    ...(!isCounted && isReturned && { current_count_sales_hall: 0, current_count_deposit: 0 }),
  };
}

function addAdjustment(
  seeder: TaskSeeder,
  minutesOld: number,
  stage: number,
  options: AdjustmentOptions = {},
): Task {
  const product = seeder.nextProduct();
  const isOver = options.isRejected || stage === STAGES.length - 1;
  return seeder.addOfAge(
    'ae',
    minutesOld,
    {
      origin: options.origin ?? seeder.random.pick(['AE', 'AE', 'CM', 'ARE', 'RG', 'ASV']),
      generate_by: 'app',
      stock_origin: '0001',
      weight_variable: product.unit === 'KG',
      internal_status: isOver ? 'COMPLETED' : STAGES[stage],
      ...createHistory(seeder, minutesOld, stage, options),
      ...(isOver && seeder.closedMinutesAgo(minutesOld / 8)),
    },
    product,
  );
}

/** The nightly job found a stock below zero, and somebody has to decide what to do. */
function addNegativeStock(seeder: TaskSeeder, minutesOld: number): void {
  const product = seeder.nextProduct();
  seeder.addOfAge(
    'ae',
    minutesOld,
    {
      origin: 'RIN',
      internal_status: 'AWAIT_DECISION',
      stock: -seeder.random.int(1, 14),
      stock_origin: '0001',
      weight_variable: product.unit === 'KG',
      history: [seeder.createStep(minutesOld, 'SYSTEM', 'CREATED')],
    },
    product,
  );
}

/** A manager has discarded the alert on a stock below zero. */
function addDiscarded(seeder: TaskSeeder, minutesOld: number): void {
  const closed = seeder.closedMinutesAgo(minutesOld / 2, 'DISCARTED');
  const motive = { justification_action: 'Erro de lançamento' };
  const history = [
    seeder.createStep(minutesOld, 'SYSTEM', 'CREATED'),
    seeder.createStep(minutesOld / 2, 'MANAGER', 'DISCARTED', motive),
  ];
  seeder.addOfAge('ae', minutesOld, {
    origin: 'RIN',
    internal_status: 'DISCARTED',
    history,
    ...closed,
  });
}

/** Each round has open adjustments in every step, most of them to be counted, and an alert on a stock below zero. */
export function addStockAdjustments(seeder: TaskSeeder, rounds: number): void {
  const { random } = seeder;
  const minutesOld = () => random.int(MINUTES_PER_HOUR, 5 * MINUTES_PER_DAY);
  seeder.times(rounds, () => {
    seeder.times(STAGES.length - 1, (stage) => addAdjustment(seeder, minutesOld(), stage));
    addAdjustment(seeder, minutesOld(), 0);
    addAdjustment(seeder, minutesOld(), 1);
    addNegativeStock(seeder, random.int(2 * MINUTES_PER_HOUR, 30 * MINUTES_PER_HOUR));
  });
  if (seeder.isMainStore) addAdjustment(seeder, minutesOld(), 0, { isReturned: true });
}

/** Adjustments of the last week, ended in every way that there is. */
export function addClosedAdjustments(seeder: TaskSeeder, count: number): void {
  const { random } = seeder;
  seeder.times(count, (i) => {
    const minutesOld = random.int(2 * MINUTES_PER_HOUR, 7 * MINUTES_PER_DAY - MINUTES_PER_HOUR);
    if (i % 6 === 3) addDiscarded(seeder, minutesOld);
    else if (i % 6 === 4) addAdjustment(seeder, minutesOld, 2, { isRejected: true });
    else if (i % 12 === 5)
      seeder.addOfAge('ae', minutesOld, seeder.closedMinutesAgo(minutesOld / 2, 'CANCELED'));
    else addAdjustment(seeder, minutesOld, STAGES.length - 1, { isReturned: i % 5 === 0 });
  });
}
