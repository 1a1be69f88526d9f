import { MODULES_STATUS, type TaskKind } from '@mobile/ondra-br-common-components';
import { clock } from '@mobile/platform';
import { TASKS_ENABLED } from '../task-buckets';
import { permissionsForBuckets } from './bucket-rules';
import { listCenterKinds, needsNoPermission } from './center-kinds';
import type { TaskUser } from './task-user';

/**
 * The kinds that need a right, in the order that the service has always got. Wholesale adjustments have a condition of
 * their own, below.
 */
const KINDS_WITH_PERMISSION = listCenterKinds({ first: ['asv', 'muh', 'lcm'] }).filter(
  (kind) => !needsNoPermission(kind) && kind !== 'aea',
);

/** Wholesale adjustments are only open for a while, which the service keeps in whole UTC days. */
function openWholesale() {
  const today = `${clock.now().toISOString().slice(0, 10)}T00:00:00.000Z`;
  return { type: { $eq: 'aea' }, start_at: { $lte: today }, end_at: { $gte: today } };
}

/** Asks for all that is pending in the store and that the user may see. */
export function pendingQuery(
  store: string,
  hasPermByName: TaskUser['hasPermByName'],
  modulesStatus: typeof MODULES_STATUS = MODULES_STATUS,
) {
  const kinds: TaskKind[] = KINDS_WITH_PERMISSION.filter(
    (kind) => modulesStatus[kind] && permissionsForBuckets(kind).some(hasPermByName),
  );
  const seesWholesale =
    modulesStatus.aea && permissionsForBuckets('aea', 'aea-approvals').some(hasPermByName);
  return {
    store,
    $or: [
      // `TASKS_ENABLED` are the kinds without a right that the build switches on. The `$nin` only repeats what follows
      // from the `$in`: the service has always got both.
      { type: { $nin: ['sap', 'apc', 'aem'], $in: [...kinds, ...TASKS_ENABLED] } },
      ...(seesWholesale ? [openWholesale()] : []),
    ],
    state: 'PENDING',
  };
}
