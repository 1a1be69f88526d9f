import { useMemo } from 'react';
import { useChecklist } from '../contexts/use-checklist';
import { useExecuter } from '../contexts/use-executer';
import { canAnswer } from '../sync/executer';
import { checklistCard } from './checklist-card';

/** The checklists' card among the day's work; none without any to answer. */
export function useTaskMenu() {
  const { dailyChecklists, refetchChecklists, handleAnalytics } = useChecklist();
  const mayAnswer = canAnswer(useExecuter());
  const checklistMenu = useMemo(() => {
    if (!mayAnswer || !dailyChecklists?.length) return undefined;
    return {
      ...checklistCard(dailyChecklists),
      onClick: () => handleAnalytics('CHECKLIST_CENTRAL'),
    };
  }, [mayAnswer, dailyChecklists, handleAnalytics]);
  return { checklistMenu, refetchChecklists };
}
