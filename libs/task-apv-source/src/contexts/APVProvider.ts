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
  hooks: { useProfile, useTasks },
  rowProps: (task) => ({ states: getRowTags(task) }),
  productLookup: {}, // the product's usual record
  Detail: APVComponentDetail,
  completion: {
    raiseBefore: [restock('APV')],
    successText: closedText,
  },
});
