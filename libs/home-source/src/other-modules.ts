import approvalCenter from '@mobile/approval-center-source';
import checklist from '@mobile/checklist-source';

/**
 * What the home asks of other modules:
 * - `useChecklist` gives the day's checklists;
 * - `useChecklistCard` gives their card on the tab "Tarefas";
 * - `useChecklistReviews` gives the reviews of checklists on the tab "Gestão";
 * - `useApproval` gives how many approvals wait, and loads them.
 */
export const {
  useChecklist,
  getTaskMenu: useChecklistCard,
  getResumeMenu: useChecklistReviews,
} = checklist;
export const { useApproval } = approvalCenter;

export type ChecklistCard = NonNullable<ReturnType<typeof useChecklistCard>['checklistMenu']>;

export type ChecklistReview = Pick<ChecklistCard, 'title' | 'route' | 'onClick'>;
