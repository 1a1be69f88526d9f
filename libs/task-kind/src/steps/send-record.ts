import { type ITask, sleep, TasksClient } from '@mobile/ondra-br-common-components';
import type { IHttpResult } from '@mobile/platform';
import { dropTaskDrafts } from '../drafts/task-drafts';
import { liveLists } from './live-lists';
import { isOpen } from './read-task';

const TIMED_OUT = 504;
/** How long to ask what has become of a record. */
const PATIENCE = 10_000;

/**
 * Writes a task whole. The service may have got it though no answer came: then it is asked for the record, so that
 * nobody repeats a step that was taken.
 */
export async function sendRecord(
  record: ITask,
  call: 'update' | 'complete' = 'update',
): Promise<Pick<IHttpResult, 'status' | 'message'>> {
  const answer = await TasksClient[call](record);
  const isStored = answer.status === TIMED_OUT && (await hasArrived(record, call));
  if (isStored || answer.status < 400) {
    void dropTaskDrafts(record);
    const isClosed = call === 'complete' && isOpen(record);
    liveLists().put(isClosed ? { ...record, state: 'COMPLETED' } : record);
  }
  return isStored ? { status: 200, message: 'success' } : answer;
}

async function hasArrived({ store, hash, ...sent }: ITask, call: 'update' | 'complete') {
  const fields = { history: 1, user_closed: 1, date_closed: 1 } as const;
  const answer = await Promise.race([
    TasksClient.findTasksByQuery({ store, hash }, 0, 1, fields),
    sleep(PATIENCE),
  ]);
  const kept = answer?.data?.result?.[0];
  if (!kept) return false;
  return call === 'complete' ? isSameEnd(kept, sent) : hasLastStep(kept, sent);
}

type Kept = Partial<ITask>;

/** The service writes times in its own way. */
const isSameEnd = (kept: Kept, sent: Kept) =>
  kept.user_closed === sent.user_closed &&
  Date.parse(kept.date_closed ?? '') === Date.parse(sent.date_closed ?? '');

function hasLastStep({ history: kept = [] }: Kept, { history: sent = [] }: Kept): boolean {
  const last = sent.at(-1);
  return kept.some(
    ({ date_action, userad_action }) =>
      date_action === last?.date_action && userad_action === last.userad_action,
  );
}
