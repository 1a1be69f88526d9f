import { useProfile } from '@mobile/my-profile-source';
import { useTasks } from '@mobile/task-center-source';
import {
  COMMON_FILTERS,
  closedText,
  createTaskKind,
  FILTER_GROUPS,
  hasStockAndLabelTasks,
  restockTaskFrom,
} from '@mobile/task-kind';
import AREComponentDetail from '../components/AREComponentDetail';
import AREComponentListEcommerce from '../components/AREComponentListEcommerce';
import { VIRTUAL_STOCK } from '../motives';
import { getRowTags } from '../row-tags';
import type { IRupture } from '../rupture';

/** Alerts about online orders that lacked a product, channel by channel. */
export const {
  Flow,
  Context: AREContext,
  Provider: AREProvider,
  useTask: useTaskARE,
} = createTaskKind<IRupture>({
  code: 'are',
  path: '/task/are',
  hooks: { useProfile, useTasks }, // where the user and the open alerts come from
  ListEcommerce: AREComponentListEcommerce, // the first page: the channels
  filters: [...COMMON_FILTERS, FILTER_GROUPS.ruptureType],
  rowProps: (task) => ({ states: getRowTags(task) }),
  // For modules that are built elsewhere: no page of this app shows the minimum stock.
  productLookup: { request: { minimumStock: true } },
  Detail: AREComponentDetail,
  completion: {
    // If the answer asks for this task, the alert is closed only once it is raised.
    raiseBefore: [restockTaskFrom('ARE')],
    raiseAfter: [
      // Stock on paper only: a stock adjustment (`ae`) follows.
      {
        kind: 'ae',
        origin: 'ARE',
        when: ({ reason }, store) => reason === VIRTUAL_STOCK && hasStockAndLabelTasks(store),
        ifAlreadyOpen: 'silent',
        onFail: 'ignore',
      },
    ],
    successText: closedText,
  },
});
