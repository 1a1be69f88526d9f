import { useProfile } from '@mobile/my-profile-source';
import { useTasks } from '@mobile/task-center-source';
import { COMMON_FILTERS, createTaskKind, FILTER_GROUPS, WITHOUT_CURVE } from '@mobile/task-kind';
import AVComponentDetail from '../components/AVComponentDetail';
import { getExpiredTags } from '../get-expired-tags';
import type { IValidityAlert } from '../validity-alert';

/** Alerts about expiry dates, from the list to the closed alert. */
export const {
  Flow,
  Context: AVContext,
  Provider: AVProvider,
  useTask: useTaskAV,
} = createTaskKind<IValidityAlert>({
  code: 'av',
  path: '/task/av',
  hooks: { useProfile, useTasks },
  filters: [...COMMON_FILTERS, FILTER_GROUPS.dateBrigade, FILTER_GROUPS.dateValidity],
  rowProps: (task) => ({
    ...WITHOUT_CURVE,
    states: getExpiredTags(task),
    validityDate: task.date_validity,
  }),
  // The screen shows the product's last brigade.
  productLookup: { request: { brigada: true } },
  Detail: AVComponentDetail,
  completion: {
    // Both get the closed alert. `ShelfAnswer` hands over the ERP's answer to the count.
    successText: (_task, _followUps, brigadeMessage = '') =>
      `O alerta foi tratado com sucesso. ${brigadeMessage}`,
    extraAnalyticsEvent: ({ brigade_created }) =>
      brigade_created ? 'VALIDITY_BRIGADE_CREATED' : undefined,
  },
});
