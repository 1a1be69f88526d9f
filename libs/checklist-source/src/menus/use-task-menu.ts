import { useMemo } from 'react';
import { useChecklist } from '../contexts/use-checklist';
import { useExecuter } from '../contexts/use-executer';
import { canAnswer } from '../sync/executer';
import { checklistCard } from './checklist-card';

/**
 * The checklists' card among the day's work; none for a user without checklists. If they could not be loaded, its
 * `route` leads to the page that says so.
 */
export function useTaskMenu() {
  const { dailyChecklists, areChecklistsUnavailable, refetchChecklists, handleAnalytics } =
    useChecklist();
  const mayAnswer = canAnswer(useExecuter());
  const checklistMenu = useMemo(() => {
    if (!mayAnswer || !(dailyChecklists?.length || areChecklistsUnavailable)) return undefined;
    return {
      ...checklistCard(dailyChecklists ?? []),
      onClick: () => handleAnalytics('CHECKLIST_CENTRAL'),
    };
  }, [mayAnswer, dailyChecklists, areChecklistsUnavailable, handleAnalytics]);
  /** They are still loading, or could not be loaded. */
  const areChecklistsUnknown = mayAnswer && (!dailyChecklists || areChecklistsUnavailable);
  return { checklistMenu, areChecklistsUnknown, refetchChecklists };
}
