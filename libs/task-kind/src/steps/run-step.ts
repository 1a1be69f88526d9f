import { ConflictError, notify, withOverlay } from '@mobile/feature-kit';
import type { ITask } from '@mobile/ondra-br-common-components';
import { notifyAlreadyHandled } from './notify-already-handled';
import type { StepChange, StepUser } from './step-record';
import { takeStep } from './take-step';
import type { WriteCall } from './was-written';

/** A step of a task's workflow, with what the user reads about it. */
export interface Step<Task extends ITask = ITask> extends StepChange<Task> {
  /** How the step is sent: by `update` unless told otherwise. Some kinds of tasks are closed by `complete`. */
  call?: WriteCall;
  texts: {
    wait?: string;
    ok: string;
    failed: string;
    /** Stands before the service's message in the console. */
    log?: string;
  };
  /** Called when the step was taken or has failed, but not when somebody else was first. */
  onAnswer?(): void;
  /** What follows from a step that was taken; the user waits for it. */
  after?(record: Task): unknown;
}

/**
 * Takes a task one step on in its workflow, and tells the user how it went. If somebody else has taken the task on
 * meanwhile, nothing is written.
 */
export async function runStep<Task extends ITask>(
  task: Task,
  step: Step<Task>,
  user: StepUser,
): Promise<boolean> {
  const { call, texts, onAnswer, after } = step;
  const outcome = await withOverlay(texts.wait ?? 'Enviando...', async () => {
    let record: Task;
    try {
      record = await takeStep(task, step, user, { call });
    } catch (error) {
      if (error instanceof ConflictError) return 'handled';
      onAnswer?.();
      console.error(`${texts.log ?? ''}${(error as Error).message}`);
      return 'failed';
    }
    onAnswer?.();
    await after?.(record);
    return 'done';
  });
  if (outcome === 'handled') notifyAlreadyHandled();
  else if (outcome === 'failed') notify('error', texts.failed);
  else notify('success', texts.ok);
  return outcome === 'done';
}
