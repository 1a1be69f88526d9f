import type { ITask } from '@mobile/ondra-br-common-components';
import { getStepHolder } from './steps';

/** Where a task's page was opened. "resume" is the summary of tasks, whose readers can change nothing. */
export type PageMode = 'task' | 'approval' | 'tool' | 'resume';

const MODES: [path: string, mode: PageMode][] = [
  ['/task/aea/approval/detail', 'approval'],
  ['/resume/product-detail', 'resume'],
  ['/task/aea/tool/detail', 'tool'],
];

export const getPageMode = (pathname: string): PageMode =>
  MODES.find(([path]) => pathname.includes(path))?.[1] ?? 'task';

/**
 * Whether the user can count. In the tool a stock manager can also correct an undecided count. The list of tasks is
 * empty for everybody else, so there the right isn't asked for.
 */
export const canCount = (
  task: Pick<ITask, 'internal_status'>,
  mode: PageMode,
  isStockManager: boolean,
): boolean =>
  mode === 'task'
    ? task.internal_status === 'TO_STOCK_MANAGER'
    : mode === 'tool' && isStockManager && getStepHolder(task) !== undefined;
