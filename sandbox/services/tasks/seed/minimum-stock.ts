import { findProductByTrait } from '../../../group/products';
import { weeklySales } from '../../../group/store-products';
import type { Task } from '../task';
import { MINUTES_PER_DAY, MINUTES_PER_HOUR, type TaskSeeder } from './task-seeder';

const REFUSALS = [
  'O giro do produto não justifica o novo mínimo.',
  'Produto em processo de descontinuação pelo fornecedor.',
];

/** Why a store wants another minimum. Not every request says that. */
const OBSERVATION = { reason: 'Outro', justification: 'Feira da semana em frente à loja.' };

/** A store's request for another minimum stock of a product (`aem`). */
function addRequest(
  seeder: TaskSeeder,
  minutesOld: number,
  outcome?: 'COMPLETED' | 'REJECTED',
  product = seeder.nextProduct(),
): Task {
  const { random } = seeder;
  const current = product.packSize * random.int(1, 3);
  const proposed = current + product.packSize * random.int(1, 2);
  const sales = weeklySales(seeder.store, product);
  return seeder.addOfAge(
    'aem',
    minutesOld,
    {
      origin: 'AEM',
      generate_by: 'app',
      minimum_stock_current: String(current),
      minimum_stock_proposed: String(proposed),
      packing_qtdy: String(product.packSize),
      purchase_unit: 'FD',
      forecast_value: (sales * 1.1).toFixed(3),
      daily_sales: Math.round((sales / 7) * 1000) / 1000,
      order_frequency: String(random.pick([1, 2, 7])),
      break_qtdy: String(random.int(0, 4)), // pieces that broke or were lost
      already_sale: true, // the product has sold before
      dde_actual: String(Math.round((current / (sales * 1.1)) * 7)),
      weight_variable: product.unit === 'KG',
      internal_status: outcome ?? 'PENDING',
      ...(outcome && seeder.closedMinutesAgo(minutesOld / 2)),
      ...(outcome === 'COMPLETED' && { minimum_stock_approved: String(proposed) }),
      ...(outcome === 'REJECTED' && { response_to_store: random.pick(REFUSALS) }),
    },
    product,
  );
}

/** Makes three requests a round: one that is open, one that was granted and one that was refused. */
export function addMinimumStockRequests(seeder: TaskSeeder, rounds: number): void {
  const { random } = seeder;
  seeder.times(rounds, (round) => {
    const open = addRequest(seeder, random.int(MINUTES_PER_HOUR, 20 * MINUTES_PER_DAY));
    if (round === 0) Object.assign(open, OBSERVATION);
    addRequest(seeder, random.int(MINUTES_PER_DAY, 6 * MINUTES_PER_DAY), 'COMPLETED');
    addRequest(seeder, random.int(MINUTES_PER_DAY, 6 * MINUTES_PER_DAY), 'REJECTED');
  });
}

/** One product whose minimum was changed every month. */
export function addTwoYearsOfMinimums(seeder: TaskSeeder): void {
  const product = findProductByTrait('plain');
  seeder.times(24, (month) =>
    addRequest(seeder, (month + 1) * 30.4 * MINUTES_PER_DAY, 'COMPLETED', product),
  );
}
