import { plusDays } from '../../../server/dates';
import type { TaskStep } from '../task';
import { HOUR, type Shop } from './shop';

const COUNT: Partial<TaskStep> = {
  operation: '313 - Entrada para acerto de Inv.',
  place: 'store',
  justification_action: '14 - Ajuste estoque',
};

/** The days that an adjustment is open for, from midnight to midnight UTC. */
function period({ world }: Shop) {
  const today = new Date(`${world.start.toISOString().slice(0, 10)}T00:00:00.000Z`);
  return { start_at: plusDays(today, -1), end_at: plusDays(today, 2) };
}

/** Stock that three people of the wholesale store agree on. */
export function wholesaleAdjustments(shop: Shop): void {
  const { random } = shop;
  const steps = ['TO_STOCK_MANAGER', 'TO_MANAGER_APPROVAL', 'TO_STOCK_MANAGER_ADMIN'];
  shop.times(15, (i) => {
    const stage = i % steps.length;
    const age = random.whole(HOUR, 20 * HOUR);
    const count = { count_deposit: random.whole(0, 240), count_sales_hall: random.whole(0, 40) };
    const origin = i % 5 === 4 ? 'SEF' : 'AEA';
    const history = [
      shop.step(age, 'SYSTEM', 'CREATED'),
      shop.step(age * 0.7, 'STOCK_MANAGER', 'COUNTED', {
        ...(origin === 'AEA' && COUNT),
        ...count,
      }),
      shop.step(age * 0.4, 'MANAGER', 'APPROVED', { justification_action: null }),
    ].slice(0, stage + 1);
    const task = shop.add('aea', age, {
      origin,
      internal_status: origin === 'SEF' ? steps[0] : steps[stage],
      history: origin === 'SEF' ? history.slice(0, 1) : history,
      ...period(shop),
    });
    if (stage && origin === 'AEA') task.stock_freezed = task.stock;
  });
  shop.times(6, () =>
    shop.add('aea', random.whole(HOUR, 20 * HOUR), {
      origin: 'AEN',
      category: 'tool',
      state: 'IS_TOOL',
      stock: -random.whole(3, 60),
      internal_status: 'AWAIT_DECISION',
      history: [],
      ...period(shop),
    }),
  );
}
