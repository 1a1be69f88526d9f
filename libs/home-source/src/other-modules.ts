import approvalCenter from '@mobile/approval-center-source';
import checklist from '@mobile/checklist-source';

/**
 * What the home asks of other modules:
 * - `useChecklist` gives the day's checklists;
 * - `useTaskMenu` gives their card on the tab "Tarefas";
 * - `useResumeMenu` gives the reviews of checklists on the tab "Gestão";
 * - `useApproval` gives how many approvals wait, and loads them.
 */
export const { useChecklist, getTaskMenu: useTaskMenu, getResumeMenu: useResumeMenu } = checklist;
export const { useApproval } = approvalCenter;

/** The checklists' card on the tab "Tarefas". */
export type ChecklistCard = NonNullable<ReturnType<typeof useTaskMenu>['checklistMenu']>;

/** An entry of the tab "Gestão" that opens a review of checklists. */
export type ChecklistReview = Pick<ChecklistCard, 'title' | 'route' | 'onClick'>;
