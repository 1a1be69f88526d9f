import { useProfile } from '@mobile/my-profile-source';
import { PERMISSIONS } from '@mobile/ondra-br-common-components';
import { useTasks } from '@mobile/task-center-source';

/**
 * Whether the tasks are loaded, or the user has no right to them. Until then, the home doesn't say that nothing is
 * left.
 */
export function useAreTasksKnown(): boolean {
  const { hasPermByName } = useProfile();
  return !useTasks().tasksMissing || !hasPermByName(PERMISSIONS.TASK_MANAGEMENT);
}
