import { MODULES_STATUS, type TaskKind } from '@mobile/ondra-br-common-components';
import { clock } from '@mobile/platform';
import { TASKS_ENABLED } from '../interface';
import { centerKinds, isForAll } from './center-kinds';
import { rightsTo } from './rules';
import type { TaskUser } from './task-user';

/** The kinds for which the user needs a right. Wholesale adjustments are asked for in a way of their own, below. */
const WITH_RIGHT = centerKinds('asv', 'muh', 'lcm').filter(
  (kind) => !isForAll(kind) && kind !== 'aea',
);

/** Wholesale adjustments are only open for a while, which the service keeps in whole UTC days. */
function openWholesale() {
  const today = `${clock.now().toISOString().slice(0, 10)}T00:00:00.000Z`;
  return { type: { $eq: 'aea' }, start_at: { $lte: today }, end_at: { $gte: today } };
}

/**
 * Asks for all that is pending in the store and that the user may see.
 * @param switches which modules are switched on
 */
export function pendingQuery(
  store: string,
  hasPermByName: TaskUser['hasPermByName'],
  switches: typeof MODULES_STATUS = MODULES_STATUS,
) {
  const kinds: TaskKind[] = WITH_RIGHT.filter(
    (kind) => switches[kind] && rightsTo(kind).some(hasPermByName),
  );
  const seesWholesale = switches.aea && rightsTo('aea', 'aea-approvals').some(hasPermByName);
  return {
    store,
    $or: [
      { type: { $nin: ['sap', 'apc', 'aem'], $in: [...kinds, ...TASKS_ENABLED] } },
      ...(seesWholesale ? [openWholesale()] : []),
    ],
    state: 'PENDING',
  };
}
