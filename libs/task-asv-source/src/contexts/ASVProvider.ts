import { useProfile } from '@mobile/my-profile-source';
import { number2Currency } from '@mobile/ondra-br-common-components';
import { useTasks } from '@mobile/task-center-source';
import { createTaskKind, hasStockAndLabelTasks, restockTaskFrom } from '@mobile/task-kind';
import ASVComponentDetail from '../components/ASVComponentDetail';
import { getStockTags } from '../stock-tags';
import type { IWithoutSale } from '../without-sale';

/** Alerts about products without sales, from the list to the closed alert. */
export const {
  Flow,
  Context: ASVContext,
  Provider: ASVProvider,
  useTask: useTaskASV,
} = createTaskKind<IWithoutSale>({
  code: 'asv',
  path: '/task/asv',
  hooks: { useProfile, useTasks },
  rowProps: ({ stock, current_price }) => ({
    states: getStockTags(stock),
    priceCurrent: number2Currency(current_price ?? undefined),
  }),
  // New labels and the form for a new price name what the tills charge.
  productLookup: { withPosPrice: true },
  Detail: ASVComponentDetail,
  completion: {
    raiseBefore: [
      restockTaskFrom('ASV'),
      // The user may have asked for a stock adjustment (`ae`) and a label (`ee`), too. If one fails, the alert stays
      // open. Of those already open before, only a stock adjustment is worth a word to the user.
      {
        kind: 'ae',
        origin: 'ASV',
        when: (record, store) => record.create_ae_task && hasStockAndLabelTasks(store),
        ifAlreadyOpen: 'warn',
        onFail: 'keep task open',
      },
      {
        kind: 'ee',
        origin: 'ASV',
        when: (record, store) => record.create_ee_task && hasStockAndLabelTasks(store),
        ifAlreadyOpen: 'silent',
        onFail: 'keep task open',
      },
    ],
    successText: () => 'O alerta foi tratado com sucesso.',
  },
  // The form for a new price takes the task's id under this name.
  taskIdFieldOfPriceForm: 'asv_id',
});
