import { useProfile } from '@mobile/my-profile-source';
import { useTasks } from '@mobile/task-center-source';
import {
  createTaskKind,
  type FollowUp,
  hasStockAndLabelTasks,
  WITHOUT_CURVE,
} from '@mobile/task-kind';
import type { IClearance } from '../clearance';
import { getDueTags, getViewTags } from '../clearance-tags';
import LPComponentDetail from '../components/LPComponentDetail';
import { markViewed } from '../mark-viewed';
import { useToolTasks } from './use-tool-tasks';

/** Follows from an answer: restocking ("rg"), a stock adjustment ("ae") or a new label ("ee"). */
const followUp = (
  kind: FollowUp['kind'],
  when: FollowUp<IClearance>['when'],
): FollowUp<IClearance> => ({
  kind,
  origin: 'LP',
  when,
  ifAlreadyOpen: 'silent',
  onFail: 'keep task open',
});

/**
 * Clearance tasks, from the list to the closed task. The tools have the same pages once more, where the list also has
 * the products that may still go on clearance.
 */
export const {
  Flow,
  Context: LPContext,
  Provider: LPProvider,
  useTask: useTaskLP,
} = createTaskKind<IClearance>({
  code: 'lp',
  path: '/task/lp',
  subtitle: 'Tarefa',
  hooks: { useProfile, useTasks },
  secondArea: {
    path: '/task/lp/tools',
    subtitle: 'Gestão de Produtos',
    hooks: { useProfile, useTasks: useToolTasks },
  },
  rowProps: (task) => ({
    ...WITHOUT_CURVE,
    states: getViewTags(task),
    upperStates: getDueTags(task),
  }),
  onOpen: markViewed,
  // New labels and the form for a new price name what the tills charge.
  productLookup: { withPosPrice: true },
  Detail: LPComponentDetail,
  completion: {
    raiseBefore: [
      followUp('rg', ({ create_rg_task }) => create_rg_task),
      followUp('ae', ({ create_ae_task }) => create_ae_task),
      // In some stores labels are changed by hand. Stock adjustments follow in all, other than with most alerts.
      followUp('ee', (task, store) => task.create_ee_task && hasStockAndLabelTasks(store)),
    ],
    // The last step, after "not viewed" and "viewed".
    closingFields: () => ({ internal_status: 'COMPLETED' }),
    successText: () => 'O alerta foi tratado com sucesso.',
  },
  // The form for a new price takes the task's id under this name.
  taskIdFieldOfPriceForm: 'lp_id',
});
