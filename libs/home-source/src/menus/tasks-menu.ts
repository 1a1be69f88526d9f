import type { MenuEntry, MenuFacts } from '@mobile/feature-kit';
import type { Profile } from '@mobile/my-profile-source';
import { PERMISSIONS } from '@mobile/ondra-br-common-components';
import type { ChecklistCard } from '../other-modules';
import { percentDone, round } from '../rules/percent-done';

interface Progress {
  pending: number;
  /** What is done, from 0 to 100. */
  percent: number;
}

export interface TasksFacts extends MenuFacts, Pick<Profile, 'store' | 'userAD'> {
  /** Both are empty until the tasks have been counted. */
  summary: { task: Partial<Progress>; audit: Partial<Progress> };
  approvals: Partial<Progress>;
  /** Loads the approvals anew. */
  fetchApprovals?(userAD?: string): unknown;
}

/** A card of the home's tab "Tarefas". */
interface Center extends MenuEntry<TasksFacts> {
  picture: { symbol: string };
  /** From 0 to 100; undefined while nobody knows. */
  progress(facts: TasksFacts): number | undefined;
  /** A placeholder is shown until the tasks are loaded. */
  countsTasks?: boolean;
}

const hasLogin = ({ userAD }: TasksFacts) => userAD !== undefined;
const hasLoginAndStore = (facts: TasksFacts) => hasLogin(facts) && facts.store !== null;

/** The centers that don't depend on the user's checklists. */
const CENTERS: Center[] = [
  {
    title: 'Central de Aprovações',
    picture: { symbol: 'foundrate-alert-neutral' },
    buildSwitch: 'approval_center',
    anyPermission: [PERMISSIONS.APPROVAL_MANAGEMENT],
    show: hasLogin,
    badge: ({ approvals }) => approvals.pending,
    // The day's record, which has the percentage, is kept by store. A user without one only has the count.
    progress: ({ approvals: { pending, percent } }) =>
      percent ?? (pending === undefined ? undefined : percentDone(0, pending)),
    // Not awaited: the center opens at once, and its counts follow.
    before: ({ fetchApprovals, userAD }) => void fetchApprovals?.(userAD),
    open: { path: '/approval-center' },
  },
  {
    title: 'Central de Tarefas',
    picture: { symbol: 'alert-neutral' },
    countsTasks: true,
    buildSwitch: 'task_center',
    anyPermission: [PERMISSIONS.TASK_MANAGEMENT],
    show: hasLoginAndStore,
    badge: ({ summary }) => summary.task.pending,
    progress: ({ summary }) => summary.task.percent && round(summary.task.percent),
    event: 'TAREF_CENTER',
    open: { path: '/menu/task/center/taskcenter' },
  },
  {
    title: 'Central de Auditorias',
    picture: { symbol: 'load-history-neutral' },
    countsTasks: true,
    buildSwitch: 'audit_center',
    anyPermission: [PERMISSIONS.TASK_MANAGEMENT],
    show: hasLoginAndStore,
    badge: ({ summary }) => summary.audit.pending,
    progress: ({ summary }) => summary.audit.percent && round(summary.audit.percent),
    event: 'AUDIT_CENTER',
    open: { path: '/menu/task/center/auditcenter' },
  },
];

const checklistCenter = (card: ChecklistCard): Center => ({
  title: card.title,
  picture: { symbol: card.icon },
  buildSwitch: 'checklist',
  badge: () => card.pending,
  progress: () => card.percent,
  before: () => void card.onClick(), // logs the tap
  open: { path: card.route },
});

/** The last card is for checklists, if the user has any. */
export const tasksMenu = (checklist?: ChecklistCard): Center[] =>
  checklist ? [...CENTERS, checklistCenter(checklist)] : CENTERS;
