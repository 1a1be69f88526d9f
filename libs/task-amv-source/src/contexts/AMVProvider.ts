import { useProfile } from '@mobile/my-profile-source';
import { useTasks } from '@mobile/task-center-source';
import { createTaskKind, restockTaskFrom, WITHOUT_CURVE } from '@mobile/task-kind';
import AMVComponentDetail from '../components/AMVComponentDetail';
import type { IExpiredGoods } from '../expired-goods';

/** Alerts about expired goods, from the list to the closed alert. */
export const {
  Flow,
  Context: AMVContext,
  Provider: AMVProvider,
  useTask: useTaskAMV,
} = createTaskKind<IExpiredGoods>({
  code: 'amv',
  path: '/task/amv',
  hooks: { useProfile, useTasks },
  rowProps: () => WITHOUT_CURVE,
  // For modules that are built elsewhere: no screen of this app shows the brigade (`brigada`).
  productLookup: { request: { brigada: true } },
  Detail: AMVComponentDetail,
  completion: {
    // Only if the user asks for it, before the alert is closed.
    raiseBefore: [restockTaskFrom('AMV')],
    successText: () => 'O alerta foi tratado com sucesso',
  },
});
