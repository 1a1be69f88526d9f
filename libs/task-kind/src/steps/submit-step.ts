import { ConflictError, notify, withOverlay } from '@mobile/feature-kit';
import type { ITask } from '@mobile/ondra-br-common-components';
import { notifyAlreadyHandled } from './notify-already-handled';
import type { StepChange, StepUser } from './step-record';
import type { WriteMethod } from './was-written';
import { writeStep } from './write-step';

/** A step of a task's workflow, with what the user reads about it. */
export interface Step<Task extends ITask = ITask> extends StepChange<Task> {
  /** `update` if missing; some kinds of tasks are closed by `complete`. */
  method?: WriteMethod;
  texts: {
    overlay?: string;
    success: string;
    failure: string;
    /** Stands before the service's message in the console. */
    log?: string;
  };
  /** For the analytics: called when the step was sent, taken or not, and so not when somebody else was first. */
  onSent?(): void;
  /** Runs once the step was taken; the user waits for it. Must not throw. */
  after?(record: Task): unknown;
}

/**
 * Takes a task one step on, and tells the user how it went. Nothing is written if somebody else has taken the task on
 * meanwhile. Gives whether the step was taken.
 */
export async function submitStep<Task extends ITask>(
  task: Task,
  step: Step<Task>,
  user: StepUser,
): Promise<boolean> {
  const { method, texts, onSent, after } = step;
  const outcome = await withOverlay(texts.overlay ?? 'Enviando...', async () => {
    let record: Task;
    try {
      record = await writeStep(task, step, user, { method });
    } catch (error) {
      if (error instanceof ConflictError) return 'handled';
      onSent?.();
      console.error(`${texts.log ?? ''}${(error as Error).message}`);
      return 'failed';
    }
    onSent?.();
    await after?.(record);
    return 'done';
  });
  if (outcome === 'handled') notifyAlreadyHandled();
  else if (outcome === 'failed') notify('error', texts.failure);
  else notify('success', texts.success);
  return outcome === 'done';
}
