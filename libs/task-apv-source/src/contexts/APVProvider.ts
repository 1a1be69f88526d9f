import { useProfile } from '@mobile/my-profile-source';
import { useTasks } from '@mobile/task-center-source';
import { closedText, createTaskKind, restockTaskFrom } from '@mobile/task-kind';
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
  productLookup: {}, // nothing beyond the product's usual record
  Detail: APVComponentDetail,
  completion: {
    // If the answer asks for this task, the alert is closed only once it is raised.
    raiseBefore: [restockTaskFrom('APV')],
    successText: closedText,
  },
});
