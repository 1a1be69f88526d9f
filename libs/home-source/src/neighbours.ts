import checklistModule from '@mobile/checklist-source';

export { useApproval } from '@mobile/approval-center-source';

/** The checklists' own entry among the work centres. */
export interface ChecklistCard {
  title: string;
  route: string;
  icon: string;
  pending?: number;
  percent: number;
  onClick(): void;
}

export type ChecklistReview = Pick<ChecklistCard, 'title' | 'route' | 'onClick'>;

interface Checklists {
  dailyChecklists?: { state: string }[];
}

interface TaskMenu {
  checklistMenu?: ChecklistCard;
  /** They are on their way, or could not be loaded. */
  areChecklistsUnknown?: boolean;
  refetchChecklists?(): unknown;
}

interface ResumeMenu {
  checklistMenu?: ChecklistReview[];
}

/** What the home asks of other modules. */
interface Neighbours {
  checklist: {
    useChecklist(): Checklists;
    getTaskMenu(): TaskMenu;
    getResumeMenu(): ResumeMenu;
  };
}

/** A module joins with its import and its name here. What hangs on one that isn't built stays off the screen. */
export const neighbours: Partial<Neighbours> = { checklist: checklistModule };

const useNothing = () => ({});
const { checklist } = neighbours;

export const useChecklist: () => Checklists = checklist?.useChecklist ?? useNothing;
export const useTaskMenu: () => TaskMenu = checklist?.getTaskMenu ?? useNothing;
export const useResumeMenu: () => ResumeMenu = checklist?.getResumeMenu ?? useNothing;
