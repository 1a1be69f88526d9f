import { notify, withOverlay } from '@mobile/feature-kit';
import type { ITask } from '@mobile/ondra-br-common-components';
import { sendRecord } from './send-record';
import { type StepChange, type StepUser, stepRecord } from './step-record';

export interface Step<Task extends ITask = ITask> extends StepChange<Task> {
  /** Some kinds close their tasks with a call of its own. */
  call?: 'update' | 'complete';
  texts: {
    wait?: string;
    ok: string;
    failed: string;
    /** Stands before the service's message in the console. */
    log?: string;
  };
  /** Once the service has answered, whatever it said. */
  onAnswer?(record: Task): void;
  /** What follows from a step that was taken; the user waits for it. */
  after?(record: Task): unknown;
}

/** Takes a task one step on in its workflow, and tells the user how it went. */
export async function runStep<Task extends ITask>(
  task: Task,
  step: Step<Task>,
  user: StepUser,
): Promise<boolean> {
  const { call, texts, onAnswer, after } = step;
  const record = stepRecord(task, step, user);
  const isDone = await withOverlay(texts.wait ?? 'Enviando...', async () => {
    const { status, message } = await sendRecord(record, call);
    onAnswer?.(record);
    if (status < 400) {
      await after?.(record);
      return true;
    }
    console.error(`${texts.log ?? ''}${message}`);
    return false;
  });
  notify(isDone ? 'success' : 'error', isDone ? texts.ok : texts.failed);
  return isDone;
}
