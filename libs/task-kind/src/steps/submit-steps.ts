import { ConflictError, notifyBatch, runBatch, withOverlay } from '@mobile/feature-kit';
import type { ITask } from '@mobile/ondra-br-common-components';
import { createBatchReader } from './create-batch-reader';
import { notifyAlreadyHandled, notifyLeftOut } from './notify-already-handled';

/** What `runBatch` gets in place of a service's answer. */
const DONE = { status: 200 };
const HANDLED = { status: 409 };

/**
 * Takes several tasks one step on, and tells the user how it went. Tasks that a colleague has taken on meanwhile are
 * left out, and named. Gives those that failed: all others have gone on.
 * @param writeOne writes the step of one task; `read` gives the task as it is at that moment
 * @param texts what the user reads; `log` stands in the console before the error of a task that failed
 */
export async function submitSteps<Task extends ITask>(
  tasks: Task[],
  writeOne: (task: Task, read: () => Promise<Task | undefined>) => Promise<unknown>,
  texts: Parameters<typeof notifyBatch>[1] & { log?: string },
): Promise<Task[]> {
  const handled = new Set<Task>();
  const read = createBatchReader(tasks);
  async function run(task: Task) {
    try {
      await writeOne(task, () => read(task));
      return DONE;
    } catch (error) {
      if (!(error instanceof ConflictError)) throw error;
      handled.add(task);
      return HANDLED;
    }
  }
  const { done, failed } = await withOverlay('Enviando...', () =>
    runBatch(tasks, run, { order: 'in parallel', keyOf: ({ hash }) => hash, log: texts.log }),
  );
  const failures = failed.filter((task) => !handled.has(task));
  if (done.length || failures.length) notifyBatch({ done, failed: failures }, texts);
  if (handled.size) notifyLeftOut([...handled]);
  if (!tasks.length) notifyAlreadyHandled(); // while the user was asked, colleagues have emptied the choice
  return failures;
}
