import { percentDone } from './percent-done';

/** A checklist is still to be done while its state is "STARTING". Of the approvals, only those that wait count. */
export function dayProgress(
  tasks: { pending: number; completed: number },
  checklists: { state: string }[] = [],
  approvals = 0,
): { progress: number; description: string } {
  const open = checklists.filter(({ state }) => state === 'STARTING').length;
  const done = tasks.completed + checklists.length - open;
  const pending = tasks.pending + open + approvals;
  return { progress: percentDone(done, pending), description: describe(pending) };
}

function describe(pending: number): string {
  if (!pending) return 'Nenhuma tarefa pendente';
  return pending === 1 ? '1 tarefa pendente' : `${pending} tarefas pendentes`;
}
