import type { ITask, ITaskHistory } from '@mobile/ondra-br-common-components';
import type { IHttpResult } from '@mobile/platform';
import { followTask } from '../follow-ups/follow-task';
import { keepTasks } from '../follow-ups/kept-tasks';
import { whileAnswering } from '../follow-ups/running-answers';
import { readTask } from './read-task';
import { sendRecord } from './send-record';
import { type StepChange, type StepEntry, type StepUser, stepRecord } from './step-record';
import type { Call } from './was-written';

export interface TakenStep<Task extends ITask> extends Pick<IHttpResult, 'status' | 'message'> {
  /** What was sent, if anything was. */
  record?: Task;
  /** Somebody else has taken the task on: nothing was sent. */
  isHandled?: boolean;
}

const HANDLED = { status: 409, message: 'Somebody else has taken the task on', isHandled: true };

const isAtStep = (a: ITask, b: ITask) =>
  a.state === b.state &&
  a.internal_status === b.internal_status &&
  (a.history ?? []).length === (b.history ?? []).length;

/** Writes one step of a task, on top of what others have changed in it, and only while it is where the user saw it. */
export async function takeStep<Task extends ITask>(
  seen: Task,
  change: StepChange<Task>,
  user: StepUser,
  call: Call = 'update',
): Promise<TakenStep<Task>> {
  const { status, message, task } = await readTask(seen);
  if (status >= 400) return { status, message };
  const isTaken = task && hasStep(task, seen, change, user);
  if (!task || !(isTaken || isAtStep(task, seen))) return HANDLED;

  const record = isTaken ? task : stepRecord(task, change, user);
  const follow = change.follow?.(record) ?? [];
  return whileAnswering(record, async () => {
    await keepTasks(record, call, follow);
    const answer = isTaken ? { status, message } : await sendRecord(record, call);
    if (answer.status < 400) for (const next of follow) await followTask(record, next);
    return { ...answer, record };
  });
}

/** What is missing may come back as null. */
const isSaidBy = (kept: ITaskHistory, sent: StepEntry) =>
  (Object.keys(sent) as (keyof StepEntry)[]).every(
    (field) => (kept[field] ?? null) === (sent[field] ?? null),
  );

/**
 * An earlier try has arrived after all, though its answer was lost. One with other figures or words is no such try: what
 * the user has changed since then would pass for stored.
 */
function hasStep<Task extends ITask>(
  { history = [] }: Task,
  seen: Task,
  { entries }: StepChange<Task>,
  { userName, userAD = userName }: StepUser,
): boolean {
  const since = history.slice(seen.history?.length ?? 0);
  return (
    since.length > 0 &&
    since.length === entries.length &&
    entries.every((entry, at) => {
      const kept = since[at];
      return kept?.userad_action === userAD && isSaidBy(kept, entry);
    })
  );
}
