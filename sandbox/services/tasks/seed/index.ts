import { isDistributionCentre, type Store } from '../../../group/stores';
import { storeTime } from '../../../server/dates';
import type { World } from '../../../server/world';
import type { Kind, Task } from '../task';
import { answeredAlerts, lostSales, onlineRuptures, restocking, withoutSale } from './alerts';
import { clearances, expiredGoods, validityAlerts } from './expiry';
import { labelEmissions, printedLabels, printQueue } from './labels';
import { minimumStockRequests, twoYearsOfMinimums } from './minimum-stock';
import { priceAudits } from './price-audits';
import { competitorPrices, priceChanges } from './price-requests';
import { Shop } from './shop';
import { closedAdjustments, stockAdjustments } from './stock-adjustment';
import { waterMeter } from './water-meter';
import { wholesaleAdjustments } from './wholesale';

/** The tasks of the main store, where nearly all tests look. It has some of every kind that its ERP knows. */
function everything(shop: Shop): void {
  lostSales(shop, 14);
  onlineRuptures(shop, 9);
  withoutSale(shop, 10);
  restocking(shop, 24);
  answeredAlerts(shop, 90);
  stockAdjustments(shop, 3);
  closedAdjustments(shop, 48);
  validityAlerts(shop, 12);
  expiredGoods(shop, 4);
  clearances(shop, 8, { tools: 10 });
  labelEmissions(shop, 18);
  printQueue(shop);
  printedLabels(shop, 24);
  priceAudits(shop, 21, { closed: 20 });
  minimumStockRequests(shop, 3);
  twoYearsOfMinimums(shop);
  competitorPrices(shop);
  priceChanges(shop);
  waterMeter(shop);
}

/** The tasks of any other store. */
function usual(shop: Shop): void {
  const some = (upTo: number) => shop.random.int(0, upTo);
  lostSales(shop, some(4));
  onlineRuptures(shop, some(3));
  withoutSale(shop, some(3));
  restocking(shop, some(7));
  answeredAlerts(shop, 4 + some(8));
  closedAdjustments(shop, some(3));
  validityAlerts(shop, some(3));
  clearances(shop, some(2));
  labelEmissions(shop, some(4));
  priceAudits(shop, some(5), { closed: some(3) });
  if (shop.random.chance(0.3)) stockAdjustments(shop, 1);
  // The neighbour's meter is a mechanical one.
  if (shop.random.chance(0.1) || shop.store.id === 'B034') waterMeter(shop);
}

/** The main store's further tasks with `scale: 'busy'`: more than the app asks for at once. */
function busy(shop: Shop): void {
  restocking(shop, 300);
  lostSales(shop, 250);
  labelEmissions(shop, 250);
  validityAlerts(shop, 150);
  priceAudits(shop, 150);
  onlineRuptures(shop, 100);
  closedAdjustments(shop, 3000);
}

/** All tasks that a store has at the start. */
export function seedTasks(world: World, store: Store): Task[] {
  const shop = new Shop(world, store);
  if (isDistributionCentre(store)) return [];
  if (shop.isMain) everything(shop);
  else usual(shop);
  if (store.erp === 'consinco') wholesaleAdjustments(shop);
  if (shop.isMain && world.scale === 'busy') busy(shop);
  return shop.tasks;
}

/** What makes a task of each kind for `sandbox.colleague.create`. */
const raise: Record<Kind, (shop: Shop) => void> = {
  ae: (shop) => stockAdjustments(shop, 1),
  aea: wholesaleAdjustments,
  aem: (shop) => minimumStockRequests(shop, 1),
  amv: (shop) => expiredGoods(shop, 1),
  apc: competitorPrices,
  apv: (shop) => lostSales(shop, 1),
  are: (shop) => onlineRuptures(shop, 1),
  asv: (shop) => withoutSale(shop, 1),
  av: (shop) => validityAlerts(shop, 1),
  ee: (shop) => labelEmissions(shop, 1),
  lcm: (shop) => priceAudits(shop, 1),
  lp: (shop) => clearances(shop, 1),
  muh: waterMeter,
  rg: (shop) => restocking(shop, 1),
  sap: priceChanges,
};

/** Tasks that the app itself makes. It writes the store's wall clock into them as if that were UTC. */
const REQUESTS: Kind[] = ['apc', 'sap'];

/** A task of this kind that has just come up. */
export function newTask(shop: Shop, kind: Kind): Task {
  raise[kind](shop);
  const task = shop.tasks.find(({ state }) => state === 'PENDING') as Task;
  const now = shop.world.clock.now();
  return { ...task, created_at: REQUESTS.includes(kind) ? new Date(storeTime(now)) : now };
}
