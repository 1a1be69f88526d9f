import approvalCenter from '@mobile/approval-center-source';
import checklist from '@mobile/checklist-source';

/** What the home asks of other modules. All of these are hooks. */
export const { useChecklist, getTaskMenu: useTaskMenu, getResumeMenu: useResumeMenu } = checklist;
export const { useApproval } = approvalCenter;

/** The checklists' card on the tab "Tarefas". */
export type ChecklistCard = NonNullable<ReturnType<typeof useTaskMenu>['checklistMenu']>;

/** An entry of the tab "Gestão" that opens a review of checklists. */
export type ChecklistReview = Pick<ChecklistCard, 'title' | 'route' | 'onClick'>;
