import { type Product, productsOf } from '../../../group/products';
import { plusDays } from '../../../server/dates';
import type { Task, TaskStep } from '../task';
import { HOUR_MINUTES, type Shop } from './shop';

/** What a count says beside the quantities. */
const COUNT: Partial<TaskStep> = {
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
const STEPS = ['TO_STOCK_MANAGER', 'TO_MANAGER_APPROVAL', 'TO_STOCK_MANAGER_ADMIN'];

const midnight = ({ world }: Shop) =>
  new Date(`${world.startedAt.toISOString().slice(0, 10)}T00:00:00.000Z`);

/** The days that an adjustment is open for, from midnight to midnight UTC. */
const period = (shop: Shop, left = 2) => ({
  start_at: plusDays(midnight(shop), -1),
  end_at: plusDays(midnight(shop), left),
});

interface Road {
  /** A place in `STEPS`: how far it has come. */
  stage: number;
  /** It comes from a list (`AEA`), from a stock below zero (`AEN`), or from another branch (`SEF`). */
  origin?: 'AEA' | 'AEN' | 'SEF';
  product?: Product;
  more?: Partial<Task>;
}

function adjustment(shop: Shop, road: Road): Task {
  const { stage, origin = 'AEA', product = shop.product(), more } = road;
  const { random } = shop;
  const age = random.int(4 * HOUR_MINUTES, 20 * HOUR_MINUTES);
  const by = random.chance(0.4) ? COUNTED_BY : {};
  const counts = { count_deposit: random.int(0, 240), count_sales_hall: random.int(0, 40) };
  const history = [
    origin === 'AEN'
      ? shop.step(age, 'STOCK_MANAGER', 'STARTED')
      : shop.step(age, 'SYSTEM', 'CREATED'),
    shop.step(age * 0.7, 'STOCK_MANAGER', 'COUNTED', { ...COUNT, ...counts, ...by }),
    shop.step(age * 0.4, 'MANAGER', 'APPROVED', { justification_action: null }),
  ].slice(0, stage + 1);
  const task = shop.add(
    'aea',
    age,
    {
      origin,
      internal_status: STEPS[stage],
      weight_variable: product.unit === 'KG',
      history,
      ...period(shop),
      ...more,
    },
    product,
  );
  if (!stage) return task;
  const difference = counts.count_deposit + counts.count_sales_hall - task.stock;
  return Object.assign(task, {
    stock_freezed: task.stock,
    stock_difference: Math.round(difference * 1000) / 1000,
    financial_value: Math.round(difference * task.current_price * 100) / 100,
  });
}

/** The administration has asked for another count today. */
function returned(shop: Shop, list: Partial<Task>): void {
  const task = adjustment(shop, { stage: 2, more: list });
  const remark = { justification_action: 'Contar também o estoque aéreo.' };
  const asked = shop.step(0, 'STOCK_MANAGER_ADMIN', 'RETURNED', remark);
  Object.assign(task, {
    internal_status: 'TO_STOCK_MANAGER',
    history: [...(task.history ?? []), asked],
  });
}

/** Stock adjustments of a wholesale store (`aea`), on which three of its people have to agree. */
export function wholesaleAdjustments(shop: Shop): void {
  const [first = {}, second = {}] = LISTS;
  const biscuits = productsOf(shop.store.id).filter(({ section }) => section === 'BISCOITOS');
  shop.times(3, (stage) => {
    shop.times(3, () => adjustment(shop, { stage, more: first }));
    for (const more of LISTS) adjustment(shop, { stage, more, product: biscuits.pop() });
    adjustment(shop, { stage, origin: 'AEN' });
  });
  shop.times(3, () => adjustment(shop, { stage: 0, origin: 'SEF' }));
  returned(shop, second);
  // One adjustment has to be done today, and one is about a product without a section.
  adjustment(shop, { stage: 0, more: { ...second, ...period(shop, 0) } });
  adjustment(shop, { stage: 0, more: { ...second, section: undefined } });
  // Stocks below zero, of which nobody has made a task yet.
  shop.times(6, () => {
    const product = shop.product();
    shop.add(
      'aea',
      shop.random.int(HOUR_MINUTES, 20 * HOUR_MINUTES),
      {
        origin: 'AEN',
        category: 'tool',
        state: 'IS_TOOL',
        stock: -shop.random.int(3, 60),
        internal_status: 'AWAIT_DECISION',
        weight_variable: product.unit === 'KG',
        history: [],
        ...period(shop),
      },
      product,
    );
  });
}
