import { useProfile } from '@mobile/my-profile-source';
import { useTasks } from '../contexts/use-tasks';
import type { CardFacts } from './task-cards';

/**
 * What the cards need: the user's rights, `handleAnalytics` to report taps, and `taskCenter`, whose lists of tasks they
 * count.
 */
export function useCardFacts(): CardFacts {
  const { hasPermByName, handleAnalytics } = useProfile();
  const { taskCenter } = useTasks();
  return { hasPermByName, handleAnalytics, taskCenter };
}
