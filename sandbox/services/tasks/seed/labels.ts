import { DAY_MINUTES, HOUR_MINUTES, type Shop } from './shop';

/** What the labels follow from: a price that differs (`DPE`), an audit (`LCM`), or other tasks and screens. */
const ORIGINS = ['DPE', 'LCM', 'DPE', 'CM', 'ADP', 'ASV', 'LP', 'CP'];

function prices(shop: Shop, current: number) {
  const divergence_price = shop.random.int(-25, 25) / 10;
  const old_price = Math.round((current - divergence_price) * 100) / 100;
  return { old_price, new_price: current, divergence: divergence_price !== 0, divergence_price };
}

/** Labels to be printed (`ee`), mostly since a price has changed. */
export function labelEmissions(shop: Shop, count: number): void {
  shop.times(count, (i) => {
    const origin = ORIGINS[i % ORIGINS.length];
    const task = shop.add('ee', shop.random.int(15, 46 * HOUR_MINUTES), { origin });
    Object.assign(task, prices(shop, task.current_price));
  });
}

/** Jobs on their way to a printer: a fresh one, one that failed, and one that nobody has taken for hours. */
export function printQueue(shop: Shop): void {
  const jobs = [
    { minutes: 6, printer_type: 'mobile', mobile_printer: 'ZEBRA-B031-01' },
    {
      minutes: 50,
      printer_type: 'mobile',
      mobile_printer: 'ZEBRA-B031-02',
      error_count: 3,
      error_message: 'Impressora sem papel ou desligada.',
    },
    { minutes: 5 * HOUR_MINUTES, printer_type: 'pricefy' },
  ];
  for (const { minutes, ...job } of jobs) {
    const updated_at = shop.ago(minutes);
    const task = shop.add('ee', minutes + 90, {
      origin: 'DPE',
      state: 'PROCESSING',
      updated_at,
      quantity_labels_sent: 1,
      error_count: 0,
      error_message: null,
      ...job,
    });
    Object.assign(task, prices(shop, task.current_price));
  }
}

/** Labels that were printed in the last week. */
export function printedLabels(shop: Shop, count: number): void {
  shop.times(count, () => {
    const age = shop.random.int(HOUR_MINUTES, 7 * DAY_MINUTES);
    shop.add('ee', age, { origin: 'DPE', printer_type: 'pricefy', ...shop.closed(age / 2) });
  });
}
