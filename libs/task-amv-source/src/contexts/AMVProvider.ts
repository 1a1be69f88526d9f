import { useProfile } from '@mobile/my-profile-source';
import { useTasks } from '@mobile/task-center-source';
import { createTaskKind, restock, WITHOUT_CURVE } from '@mobile/task-kind';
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
  // No screen of this app shows the brigade (`brigada`). Modules that are built elsewhere get the product, too.
  productLookup: { request: { brigada: true } },
  Detail: AMVComponentDetail,
  completion: {
    // If the user asks for it, a restocking task is raised before the alert is closed.
    raiseBefore: [restock('AMV')],
    successText: () => 'O alerta foi tratado com sucesso',
  },
});
