import type { ITask, TaskKind } from '@mobile/ondra-br-common-components';
import { TASK_KINDS, type TaskKindInfo } from '@mobile/task-kind';
import type { Color } from '@team_tovi/kelpa';

/** What the consult knows of a task. */
export type ITaskEntry = Pick<
  ITask,
  'hash' | 'type' | 'state' | 'internal_status' | 'created_at' | 'history'
>;

/** The kinds that have a name in the product's list of tasks. */
const NAMED: TaskKind[] = ['av', 'apv', 'ae', 'rg', 'ee', 'aem', 'apc', 'sap', 'asv', 'lcm'];

export const OPTIONS_TASK_ACRONYM_LABEL: Partial<Record<TaskKind, string>> = Object.fromEntries(
  NAMED.map((kind) => {
    const { consultTitle, title }: TaskKindInfo = TASK_KINDS[kind];
    return [kind, consultTitle ?? title];
  }),
);

/** A finished request was either granted or not; other tasks are just done. */
type DisplayState = 'COMPLETED' | 'PENDING' | 'APPROVED' | 'REJECTED' | 'CANCELED';

const STATES: Record<DisplayState, { status: string; color: Color }> = {
  COMPLETED: { status: 'Finalizada', color: 'green' },
  PENDING: { status: 'Pendente', color: 'sky-blue' },
  APPROVED: { status: 'Aprovada', color: 'green-check' },
  REJECTED: { status: 'Rejeitada', color: 'red-refuse' },
  CANCELED: { status: 'Cancelada', color: 'gray' },
};

function displayState({ type, state, internal_status, history }: ITaskEntry): string {
  if (state !== 'COMPLETED') return state;
  switch (type) {
    // A rejected adjustment ends as "COMPLETED", too: only its history tells.
    case 'ae':
      return history?.some((step) => step.type_action === 'REJECTED') ? 'REJECTED' : 'APPROVED';
    case 'sap':
    case 'aem':
      return internal_status === 'REJECTED' ? 'REJECTED' : 'APPROVED';
    default:
      return state;
  }
}

/** A task's name, and its state with a colour. Unknown states count as done. */
export const getTaskDetail = (task: ITaskEntry) => ({
  label: OPTIONS_TASK_ACRONYM_LABEL[task.type] ?? '',
  ...(STATES[displayState(task) as DisplayState] ?? STATES.COMPLETED),
});
