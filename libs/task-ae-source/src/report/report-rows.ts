import type { IStore } from '@mobile/ondra-br-common-components';
import { oldestFirst } from '@mobile/task-kind';
import type { IStockAdjustment } from '../stock-adjustment';
import { formatCells } from './column';
import { ENTRY_COLUMNS } from './entry-columns';
import type { TableRow } from './table-row';
import { TASK_COLUMNS } from './task-columns';

/** Heads each page. */
export const REPORT_TITLES: TableRow = {
  cells: TASK_COLUMNS.map(({ title }) => title),
  firstTitleCell: 0,
};

/** Cells of a row about what was done to a task. They begin one column further right than the task's own. */
const indentCells = (cells: string[]) => [
  '',
  ...cells,
  ...TASK_COLUMNS.slice(cells.length + 1).map(() => ''),
];

const ENTRY_TITLES: TableRow = {
  cells: indentCells(ENTRY_COLUMNS.map(({ title }) => title)),
  firstTitleCell: 1,
};

/** Keeps tasks apart. */
const EMPTY_ROW: TableRow = { cells: TASK_COLUMNS.map(() => '') };

/** A task in the report: its own row, then a row for each thing that was done to it. */
export const createTaskRows = (task: IStockAdjustment, store: IStore): TableRow[] => [
  { cells: formatCells(TASK_COLUMNS, task, store) },
  ENTRY_TITLES,
  ...oldestFirst(task).map((entry) => ({
    cells: indentCells(formatCells(ENTRY_COLUMNS, entry, store)),
  })),
  EMPTY_ROW,
];
