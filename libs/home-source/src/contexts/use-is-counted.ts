import { useProfile } from '@mobile/my-profile-source';
import { PERMISSIONS } from '@mobile/ondra-br-common-components';
import { useTasks } from '@mobile/task-center-source';

/** Nobody is told that nothing is left to do before somebody has looked. */
export function useIsCounted(): boolean {
  const { hasPermByName } = useProfile();
  return !useTasks().tasksMissing || !hasPermByName(PERMISSIONS.TASK_MANAGEMENT);
}
