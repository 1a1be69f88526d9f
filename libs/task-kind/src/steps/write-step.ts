import type { ITask, ITaskHistory } from '@mobile/ondra-br-common-components';
import { isSameValue } from '@mobile/platform';
import { keepFollowUps } from '../follow-ups/kept-follow-ups';
import { raiseKeptFollowUp } from '../follow-ups/raise-kept-follow-up';
import { withKeptFollowUpsOnHold } from '../follow-ups/running-answers';
import { type StepChange, type StepEntry, type StepUser, stepRecord } from './step-record';
import { type TaskWrite, writeTask } from './write-task';

const isAtStep = (a: ITask, b: ITask) =>
  a.state === b.state &&
  a.internal_status === b.internal_status &&
  (a.history ?? []).length === (b.history ?? []).length;

/** A run over many tasks gives a `read` of its own, which reads them together. */
type HowToWrite<Task extends ITask> = Pick<TaskWrite<Task>, 'method' | 'read'>;

/**
 * Writes one step of a task, on top of what colleagues have changed in it, and raises its follow-ups. Nothing is
 * written if the task is no longer at the step that the user saw. Gives the task after the step; throws an error if it
 * wasn't taken.
 */
export async function writeStep<Task extends ITask>(
  seen: Task,
  change: StepChange<Task>,
  user: StepUser,
  { method = 'update', read }: HowToWrite<Task> = {},
): Promise<Task> {
  const followUpsOf = (record: Task) => change.getFollowUps?.(record) ?? [];
  return withKeptFollowUpsOnHold(seen, async () => {
    const record = await writeTask({
      seen,
      method,
      read,
      canWrite: (now) => isAtStep(now, seen),
      hasArrived: (now) => hasStep(now, seen, change, user),
      async prepare(now) {
        const next = stepRecord(now, change, user);
        await keepFollowUps(next, method, followUpsOf(next));
        return next;
      },
    });
    // `record` may be what an earlier try has sent.
    for (const next of followUpsOf(record)) await raiseKeptFollowUp(record, next);
    return record;
  });
}

const saysTheSame = (kept: ITaskHistory, sent: StepEntry) =>
  (Object.keys(sent) as (keyof StepEntry)[]).every((field) =>
    isSameValue(sent[field], kept[field]),
  );

/**
 * Whether an earlier try has arrived, though its answer was lost. If the user has changed figures or words since, this
 * is another step: otherwise the new ones would seem to be stored.
 */
function hasStep<Task extends ITask>(
  now: Task,
  seen: Task,
  // Most steps have no user input outside of the history.
  { historyEntries, hasSameInput = () => true }: StepChange<Task>,
  // `stepRecord` writes the name into the history while the login isn't known.
  { userName, userAD = userName }: StepUser,
): boolean {
  const since = (now.history ?? []).slice(seen.history?.length ?? 0);
  return (
    since.length > 0 &&
    hasSameInput(now) &&
    since.length === historyEntries.length &&
    historyEntries.every((entry, index) => {
      const kept = since[index];
      return kept?.userad_action === userAD && saysTheSame(kept, entry);
    })
  );
}
