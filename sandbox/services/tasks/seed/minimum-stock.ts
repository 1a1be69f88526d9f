import { productWith } from '../../../group/products';
import { weeklySales } from '../../../group/shelf';
import type { Task } from '../task';
import { DAY_MINUTES, HOUR_MINUTES, type Shop } from './shop';

const REFUSALS = [
  'O giro do produto não justifica o novo mínimo.',
  'Produto em processo de descontinuação pelo fornecedor.',
];

/** Why a store wants another minimum. Not every request says that. */
const OBSERVATION = { reason: 'Outro', justification: 'Feira da semana em frente à loja.' };

/** A store's request for another minimum stock of a product (`aem`). */
function request(
  shop: Shop,
  age: number,
  outcome?: 'COMPLETED' | 'REJECTED',
  product = shop.product(),
): Task {
  const { random } = shop;
  const current = product.pack * random.int(1, 3);
  const proposed = current + product.pack * random.int(1, 2);
  const sales = weeklySales(shop.store, product);
  return shop.add(
    'aem',
    age,
    {
      origin: 'AEM',
      generate_by: 'app',
      minimum_stock_current: String(current),
      minimum_stock_proposed: String(proposed),
      packing_qtdy: String(product.pack),
      purchase_unit: 'FD',
      forecast_value: (sales * 1.1).toFixed(3),
      daily_sales: Math.round((sales / 7) * 1000) / 1000,
      order_frequency: String(random.pick([1, 2, 7])),
      break_qtdy: String(random.int(0, 4)),
      already_sale: true,
      dde_actual: String(Math.round((current / (sales * 1.1)) * 7)),
      weight_variable: product.unit === 'KG',
      internal_status: outcome ?? 'PENDING',
      ...(outcome && shop.closed(age / 2)),
      ...(outcome === 'COMPLETED' && { minimum_stock_approved: String(proposed) }),
      ...(outcome === 'REJECTED' && { response_to_store: random.pick(REFUSALS) }),
    },
    product,
  );
}

/** Makes three requests a round: one that is open, one that was granted and one that was refused. */
export function minimumStockRequests(shop: Shop, rounds: number): void {
  const { random } = shop;
  shop.times(rounds, (round) => {
    const open = request(shop, random.int(HOUR_MINUTES, 20 * DAY_MINUTES));
    if (round === 0) Object.assign(open, OBSERVATION);
    request(shop, random.int(DAY_MINUTES, 6 * DAY_MINUTES), 'COMPLETED');
    request(shop, random.int(DAY_MINUTES, 6 * DAY_MINUTES), 'REJECTED');
  });
}

/** One product whose minimum was raised or lowered every month. */
export function twoYearsOfMinimums(shop: Shop): void {
  const product = productWith('plain');
  shop.times(24, (month) => request(shop, (month + 1) * 30.4 * DAY_MINUTES, 'COMPLETED', product));
}
