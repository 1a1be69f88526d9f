import { useProfile } from '@mobile/my-profile-source';
import { useTasks } from '@mobile/task-center-source';
import { closedText, createTaskKind, restock } from '@mobile/task-kind';
import APVComponentDetail from '../components/APVComponentDetail';
import type { ILostSale } from '../lost-sale';
import { getRowTags } from '../row-tags';

/** Alerts about lost sales, from the list to the closed alert. */
export const {
  Flow,
  Context: APVContext,
  Provider: APVProvider,
  useTask: useTaskAPV,
} = createTaskKind<ILostSale>({
  code: 'apv',
  path: '/task/apv',
  hooks: { useProfile, useTasks }, // where the user and the open alerts come from
  rowProps: (task) => ({ states: getRowTags(task) }),
  productLookup: {}, // the product's usual record
  Detail: APVComponentDetail,
  completion: {
    // If the answer asks for it, the shelf is refilled. The alert is closed only once that task is raised.
    raiseBefore: [restock('APV')],
    successText: closedText,
  },
});
