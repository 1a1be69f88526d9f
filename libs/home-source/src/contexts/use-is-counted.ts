import { useProfile } from '@mobile/my-profile-source';
import { PERMISSIONS } from '@mobile/ondra-br-common-components';
import { useTasks } from '@mobile/task-center-source';

/** Nobody is told that nothing is left to do before somebody has looked. */
export function useIsCounted(): boolean {
  const { store, hasPermByName, canShowVEQWarning: areRightsKnown } = useProfile();
  const { tasksOf } = useTasks();
  const hasTasks = store !== null && hasPermByName(PERMISSIONS.TASK_MANAGEMENT);
  return areRightsKnown && (!hasTasks || tasksOf === store.Loja.id);
}
