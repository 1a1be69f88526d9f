import { isDistributionCentre, type Store } from '../../../group/stores';
import { storeTime } from '../../../server/dates';
import type { World } from '../../../server/world';
import type { Task, TaskKind } from '../task';
import {
  addClosedAlerts,
  addIncompleteOrders,
  addLostSales,
  addProductsWithoutSales,
  addRestocking,
} from './alerts';
import { addClearances, addExpiredAtTill, addExpiryAlerts } from './expiry';
import { addLabels, addPrintedLabels, addPrintJobs } from './labels';
import { addMinimumStockRequests, addTwoYearsOfMinimums } from './minimum-stock';
import { addPriceAudits } from './price-audits';
import { addCompetitorPrices, addPriceChanges } from './price-requests';
import { addClosedAdjustments, addStockAdjustments } from './stock-adjustment';
import { TaskSeeder } from './task-seeder';
import { addMeterReadings } from './water-meter';
import { addWholesaleAdjustments } from './wholesale';

/** The tasks of the main store, where nearly all tests look. It has some of every kind that its ERP knows. */
function seedMainStore(seeder: TaskSeeder): void {
  addLostSales(seeder, 14);
  addIncompleteOrders(seeder, 9);
  addProductsWithoutSales(seeder, 10);
  addRestocking(seeder, 24);
  addClosedAlerts(seeder, 90);
  addStockAdjustments(seeder, 3);
  addClosedAdjustments(seeder, 48);
  addExpiryAlerts(seeder, 12);
  addExpiredAtTill(seeder, 4);
  addClearances(seeder, 8, { toolEntries: 10 });
  addLabels(seeder, 18);
  addPrintJobs(seeder);
  addPrintedLabels(seeder, 24);
  addPriceAudits(seeder, 21, { closed: 20 });
  addMinimumStockRequests(seeder, 3);
  addTwoYearsOfMinimums(seeder);
  addCompetitorPrices(seeder);
  addPriceChanges(seeder);
  addMeterReadings(seeder);
}

function seedOtherStore(seeder: TaskSeeder): void {
  const upTo = (max: number) => seeder.random.int(0, max);
  addLostSales(seeder, upTo(4));
  addIncompleteOrders(seeder, upTo(3));
  addProductsWithoutSales(seeder, upTo(3));
  addRestocking(seeder, upTo(7));
  addClosedAlerts(seeder, 4 + upTo(8));
  addClosedAdjustments(seeder, upTo(3));
  addExpiryAlerts(seeder, upTo(3));
  addClearances(seeder, upTo(2));
  addLabels(seeder, upTo(4));
  addPriceAudits(seeder, upTo(5), { closed: upTo(3) });
  if (seeder.random.chance(0.3)) addStockAdjustments(seeder, 1);
  // B034 always has a water meter: a mechanical one, unlike the main store.
  if (seeder.random.chance(0.1) || seeder.store.id === 'B034') addMeterReadings(seeder);
}

/** The main store's further tasks with `scale: 'busy'`: more than the app asks for at once. */
function seedBusyStore(seeder: TaskSeeder): void {
  addRestocking(seeder, 300);
  addLostSales(seeder, 250);
  addLabels(seeder, 250);
  addExpiryAlerts(seeder, 150);
  addPriceAudits(seeder, 150);
  addIncompleteOrders(seeder, 100);
  addClosedAdjustments(seeder, 3000);
}

export function seedTasks(world: World, store: Store): Task[] {
  const seeder = new TaskSeeder(world, store);
  if (isDistributionCentre(store)) return [];
  if (seeder.isMainStore) seedMainStore(seeder);
  else seedOtherStore(seeder);
  if (store.erp === 'consinco') addWholesaleAdjustments(seeder);
  if (seeder.isMainStore && world.scale === 'busy') seedBusyStore(seeder);
  return seeder.tasks;
}

/** For `sandbox.colleague.createTask`. */
const seedOfKind: Record<TaskKind, (seeder: TaskSeeder) => void> = {
  ae: (seeder) => addStockAdjustments(seeder, 1),
  aea: addWholesaleAdjustments,
  aem: (seeder) => addMinimumStockRequests(seeder, 1),
  amv: (seeder) => addExpiredAtTill(seeder, 1),
  apc: addCompetitorPrices,
  apv: (seeder) => addLostSales(seeder, 1),
  are: (seeder) => addIncompleteOrders(seeder, 1),
  asv: (seeder) => addProductsWithoutSales(seeder, 1),
  av: (seeder) => addExpiryAlerts(seeder, 1),
  ee: (seeder) => addLabels(seeder, 1),
  lcm: (seeder) => addPriceAudits(seeder, 1),
  lp: (seeder) => addClearances(seeder, 1),
  muh: addMeterReadings,
  rg: (seeder) => addRestocking(seeder, 1),
  sap: addPriceChanges,
};

/** Tasks that the app itself makes. It writes the store's wall clock into them as if that were UTC. */
const MADE_BY_APP: TaskKind[] = ['apc', 'sap'];

/** Gives the first open task of a new `seeder`. */
export function createTask(seeder: TaskSeeder, kind: TaskKind): Task {
  seedOfKind[kind](seeder);
  const task = seeder.tasks.find(({ state }) => state === 'PENDING') as Task;
  const now = seeder.world.clock.now();
  return { ...task, created_at: MADE_BY_APP.includes(kind) ? new Date(storeTime(now)) : now };
}
