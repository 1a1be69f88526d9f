import { useProfile } from '@mobile/my-profile-source';
import { useTasks } from '../contexts/use-tasks';
import type { CardFacts } from './task-cards';

export function useCardFacts(): CardFacts {
  const { hasPermByName, handleAnalytics } = useProfile();
  const { taskCenter } = useTasks();
  return { hasPermByName, handleAnalytics, taskCenter };
}
