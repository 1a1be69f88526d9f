import { useProfile } from '@mobile/my-profile-source';
import { useTasks } from '@mobile/task-center-source';
import { createTaskKind, hasStockAndLabelTasks } from '@mobile/task-kind';
import RGComponentDetail from '../components/RGComponentDetail';
import { VIRTUAL_STOCK } from '../motives';
import type { IRestocking } from '../restocking';
import { getRestockingTags } from '../restocking-tags';

const SUCCESS_TEXT = 'O alerta foi tratado com sucesso';

/** Restocking tasks, from the list to the closed task. */
export const {
  Flow,
  Context: RGContext,
  Provider: RGProvider,
  useTask: useTaskRG,
} = createTaskKind<IRestocking>({
  code: 'rg',
  path: '/task/rg',
  hooks: { useProfile, useTasks },
  rowProps: (task) => ({ states: getRestockingTags(task) }),
  productLookup: {}, // the product's usual record
  Detail: RGComponentDetail,
  completion: {
    // The stock exists on paper only, so a stock adjustment (`ae`) follows.
    raiseAfter: [
      {
        kind: 'ae',
        origin: 'RG',
        when: ({ reason }, store) => reason === VIRTUAL_STOCK && hasStockAndLabelTasks(store),
        ifAlreadyOpen: 'silent',
        onFail: 'tell',
      },
    ],
    successText: (_, created) =>
      created.has('ae')
        ? `${SUCCESS_TEXT} e uma tarefa de ajuste de estoque foi criada.`
        : SUCCESS_TEXT,
    // After a scan, the scanner is still open with a loading overlay of its own, so the task shows none.
    isScanned: ({ is_scanned }) => is_scanned === true,
  },
});
