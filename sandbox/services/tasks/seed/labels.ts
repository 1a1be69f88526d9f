import { roundToCents } from '../../../server/round-to-cents';
import { MINUTES_PER_DAY, MINUTES_PER_HOUR, type TaskSeeder } from './task-seeder';

/** What the labels follow from: a price that differs (`DPE`), an audit (`LCM`), or other tasks and screens. */
const ORIGINS = ['DPE', 'LCM', 'DPE', 'CM', 'ADP', 'ASV', 'LP', 'CP'];

function createPrices(seeder: TaskSeeder, current: number) {
  const divergence_price = seeder.random.int(-25, 25) / 10;
  const old_price = roundToCents(current - divergence_price);
  return { old_price, new_price: current, divergence: divergence_price !== 0, divergence_price };
}

/** Labels to be printed (`ee`), mostly since a price has changed. There are 48 hours for that, so none is older. */
export function addLabels(seeder: TaskSeeder, count: number): void {
  seeder.times(count, (i) => {
    const origin = ORIGINS[i % ORIGINS.length];
    const task = seeder.addOfAge('ee', seeder.random.int(15, 46 * MINUTES_PER_HOUR), { origin });
    Object.assign(task, createPrices(seeder, task.current_price));
  });
}

/** Jobs on their way to a printer: a fresh one, one that failed, and one that nobody has taken for hours. */
export function addPrintJobs(seeder: TaskSeeder): void {
  const jobs = [
    { minutes: 6, printer_type: 'mobile', mobile_printer: 'ZEBRA-B031-01' },
    {
      minutes: 50,
      printer_type: 'mobile',
      mobile_printer: 'ZEBRA-B031-02',
      error_count: 3,
      error_message: 'Impressora sem papel ou desligada.',
    },
    { minutes: 5 * MINUTES_PER_HOUR, printer_type: 'pricefy' },
  ];
  for (const { minutes, ...job } of jobs) {
    const updated_at = seeder.minutesAgo(minutes);
    const task = seeder.addOfAge('ee', minutes + 90, {
      origin: 'DPE',
      state: 'PROCESSING',
      updated_at,
      quantity_labels_sent: 1,
      error_count: 0,
      error_message: null,
      ...job,
    });
    Object.assign(task, createPrices(seeder, task.current_price));
  }
}

export function addPrintedLabels(seeder: TaskSeeder, count: number): void {
  seeder.times(count, () => {
    const minutesOld = seeder.random.int(MINUTES_PER_HOUR, 7 * MINUTES_PER_DAY);
    seeder.addOfAge('ee', minutesOld, {
      origin: 'DPE',
      printer_type: 'pricefy',
      ...seeder.closedMinutesAgo(minutesOld / 2),
    });
  });
}
