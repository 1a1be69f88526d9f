import { runBatch, tellBatch, withOverlay } from '@mobile/feature-kit';
import type { ITask } from '@mobile/ondra-br-common-components';
import type { TakenStep } from './take-step';
import { tellHandled } from './tell-handled';

type Taken = Pick<TakenStep<ITask>, 'status' | 'isHandled'>;

/**
 * Takes several tasks one step on, and tells the user how it went. Those that somebody else has taken on meanwhile are
 * left out.
 */
export async function runSteps<Task extends ITask>(
  tasks: Task[],
  take: (task: Task) => Promise<Taken>,
  texts: Parameters<typeof tellBatch>[1],
): Promise<void> {
  const handled = new Set<Task>();
  async function run(task: Task) {
    const taken = await take(task);
    if (taken.isHandled) handled.add(task);
    return taken;
  }
  const { done, failed } = await withOverlay('Enviando...', () =>
    runBatch(tasks, run, { order: 'together' }),
  );
  const left = failed.filter((task) => !handled.has(task));
  if (done.length || left.length) tellBatch({ done, failed: left }, texts);
  else tellHandled();
}
