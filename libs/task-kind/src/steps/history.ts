import type { ITask, ITaskHistory } from '@mobile/ondra-br-common-components';

type WithHistory = Pick<ITask, 'history'>;

/** Entries may be stored in any order: only their dates say what came first. */
const byDate = (a: ITaskHistory, b: ITaskHistory) =>
  a.date_action < b.date_action ? -1 : a.date_action > b.date_action ? 1 : 0;

export const oldestFirst = ({ history }: WithHistory): ITaskHistory[] =>
  [...(history ?? [])].sort(byDate);

export const newestFirst = (task: WithHistory): ITaskHistory[] => oldestFirst(task).reverse();

export const latestEntry = (task: WithHistory): ITaskHistory | undefined =>
  oldestFirst(task).at(-1);

const stepsOf = ({ history }: WithHistory): number => history?.length ?? 0;

export const hasFewerSteps = (copy: WithHistory, other: WithHistory): boolean =>
  stepsOf(copy) < stepsOf(other);
