import { TASK_STATUS, type TaskKind } from '@mobile/ondra-br-common-components';
import { TASK_KINDS } from '@mobile/task-kind';

interface ListedKind {
  type: TaskKind;
  label: string;
  icon: string;
}

const byText = (a: ListedKind, b: ListedKind) => (a.label < b.label ? -1 : 1);

/** The kinds that are switched on, in the order of their names. */
export const listedKinds = (): ListedKind[] =>
  Object.entries(TASK_KINDS)
    .map(([type, { title, summaryTitle = title, icon }]) => ({
      type: type as TaskKind,
      label: summaryTitle,
      icon,
    }))
    .filter(({ type }) => TASK_STATUS[type])
    .sort(byText);
