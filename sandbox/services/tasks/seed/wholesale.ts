import { getProductsOfStore, type Product } from '../../../group/products';
import { plusDays } from '../../../server/dates';
import { roundToCents } from '../../../server/round-to-cents';
import type { Task, TaskStep } from '../task';
import { MINUTES_PER_HOUR, type TaskSeeder } from './task-seeder';

const COUNT_FIELDS: Partial<TaskStep> = {
  operation: '313 - Entrada para acerto de Inv.',
  place: 'store',
  justification_action: '14 - Ajuste estoque',
};

/** Lists of products that the back office wants counted. */
const LISTS = [
  { fk_stock_adjust_list: 'a41f', list_name: 'Inventário rotativo de dezembro' },
  { fk_stock_adjust_list: 'b07c', list_name: 'Itens com divergência no recebimento' },
];

/** The person who signs in as `wholesale` has counted some of them. */
const COUNTED_BY = { username_action: 'Everton Pacheco', userad_action: 'EPACHECO' };

/** Who has an adjustment now: somebody who counts, the store's manager, the administration. */
const STAGES = ['TO_STOCK_MANAGER', 'TO_MANAGER_APPROVAL', 'TO_STOCK_MANAGER_ADMIN'];

const getMidnight = ({ world }: TaskSeeder) =>
  new Date(`${world.startedAt.toISOString().slice(0, 10)}T00:00:00.000Z`);

/** The days that an adjustment is open for, as midnights in UTC. The day of `end_at` still counts, until its end. */
const createPeriod = (seeder: TaskSeeder, daysLeft = 2) => ({
  start_at: plusDays(getMidnight(seeder), -1),
  end_at: plusDays(getMidnight(seeder), daysLeft),
});

interface AdjustmentOptions {
  /** An index in `STAGES`. */
  stage: number;
  origin?: 'AEA' | 'AEN' | 'SEF';
  product?: Product;
  fields?: Partial<Task>;
}

function addAdjustment(seeder: TaskSeeder, options: AdjustmentOptions): Task {
  const { stage, origin = 'AEA', product = seeder.nextProduct(), fields } = options;
  const { random } = seeder;
  const minutesOld = random.int(4 * MINUTES_PER_HOUR, 20 * MINUTES_PER_HOUR);
  const by = random.chance(0.4) ? COUNTED_BY : {};
  const counts = { count_deposit: random.int(0, 240), count_sales_hall: random.int(0, 40) };
  const history = [
    origin === 'AEN'
      ? seeder.createStep(minutesOld, 'STOCK_MANAGER', 'STARTED')
      : seeder.createStep(minutesOld, 'SYSTEM', 'CREATED'),
    seeder.createStep(minutesOld * 0.7, 'STOCK_MANAGER', 'COUNTED', {
      ...COUNT_FIELDS,
      ...counts,
      ...by,
    }),
    seeder.createStep(minutesOld * 0.4, 'MANAGER', 'APPROVED', { justification_action: null }),
  ].slice(0, stage + 1);
  const task = seeder.addOfAge(
    'aea',
    minutesOld,
    {
      origin,
      internal_status: STAGES[stage],
      weight_variable: product.unit === 'KG',
      history,
      ...createPeriod(seeder),
      ...fields,
    },
    product,
  );
  if (!stage) return task;
  const difference = counts.count_deposit + counts.count_sales_hall - task.stock;
  return Object.assign(task, {
    stock_freezed: task.stock,
    stock_difference: Math.round(difference * 1000) / 1000,
    financial_value: roundToCents(difference * task.current_price),
  });
}

/** The administration has asked for another count today. */
function addReturned(seeder: TaskSeeder, list: Partial<Task>): void {
  const task = addAdjustment(seeder, { stage: 2, fields: list });
  // Here it is a remark. In a count it is the motive (`COUNT_FIELDS`).
  const remark = { justification_action: 'Contar também o estoque aéreo.' };
  const step = seeder.createStep(0, 'STOCK_MANAGER_ADMIN', 'RETURNED', remark);
  Object.assign(task, {
    internal_status: 'TO_STOCK_MANAGER',
    history: [...(task.history ?? []), step],
  });
}

/** Stock adjustments of a wholesale store (`aea`), on which three of its people have to agree. */
export function addWholesaleAdjustments(seeder: TaskSeeder): void {
  const [first = {}, second = {}] = LISTS;
  // Two adjustments of each step are about biscuits, so that one section has several.
  const biscuits = getProductsOfStore(seeder.store.id).filter(
    ({ section }) => section === 'BISCOITOS',
  );
  seeder.times(3, (stage) => {
    seeder.times(3, () => addAdjustment(seeder, { stage, fields: first }));
    for (const fields of LISTS) addAdjustment(seeder, { stage, fields, product: biscuits.pop() });
    addAdjustment(seeder, { stage, origin: 'AEN' });
  });
  seeder.times(3, () => addAdjustment(seeder, { stage: 0, origin: 'SEF' }));
  addReturned(seeder, second);
  // One adjustment has to be done today, and one is about a product without a section.
  addAdjustment(seeder, { stage: 0, fields: { ...second, ...createPeriod(seeder, 0) } });
  addAdjustment(seeder, { stage: 0, fields: { ...second, section: undefined } });
  // Stocks below zero, of which nobody has made a task yet.
  seeder.times(6, () => {
    const product = seeder.nextProduct();
    seeder.addOfAge(
      'aea',
      seeder.random.int(MINUTES_PER_HOUR, 20 * MINUTES_PER_HOUR),
      {
        origin: 'AEN',
        category: 'tool',
        state: 'IS_TOOL',
        stock: -seeder.random.int(3, 60),
        internal_status: 'AWAIT_DECISION',
        weight_variable: product.unit === 'KG',
        history: [],
        ...createPeriod(seeder),
      },
      product,
    );
  });
}
