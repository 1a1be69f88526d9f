import checklistModule from '@mobile/checklist-source';

export { useApproval } from '@mobile/approval-center-source';

/** The checklists' card on the tab "Tarefas". */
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
  /** The checklists are being loaded, or could not be. */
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

/** The modules that this build has. Without one of them, the home works, and leaves out what depends on it. */
export const neighbours: Partial<Neighbours> = { checklist: checklistModule };

const useNothing = () => ({});
const { checklist } = neighbours;

export const useChecklist: () => Checklists = checklist?.useChecklist ?? useNothing;
export const useTaskMenu: () => TaskMenu = checklist?.getTaskMenu ?? useNothing;
export const useResumeMenu: () => ResumeMenu = checklist?.getResumeMenu ?? useNothing;
