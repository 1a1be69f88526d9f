import type { ITask } from '@mobile/ondra-br-common-components';
import { stepOf } from './steps';

/** For whom the detail is shown; the summary's readers can do nothing. */
export type Mode = 'task' | 'approval' | 'tool' | 'resume';

const MODES: [path: string, mode: Mode][] = [
  ['/task/aea/approval/detail', 'approval'],
  ['/resume/product-detail', 'resume'],
  ['/task/aea/tool/detail', 'tool'],
];

export const modeOf = (pathname: string): Mode =>
  MODES.find(([path]) => pathname.includes(path))?.[1] ?? 'task';

/** The tool lets a stock manager count again for as long as nobody has decided. */
export const canCount = (
  task: Pick<ITask, 'internal_status'>,
  mode: Mode,
  isStockManager: boolean,
): boolean =>
  mode === 'task'
    ? task.internal_status === 'TO_STOCK_MANAGER'
    : mode === 'tool' && isStockManager && stepOf(task) !== undefined;
