import { type ITask, sleep, TasksClient } from '@mobile/ondra-br-common-components';
import { type IHttpResult, NO_ANSWER } from '@mobile/platform';
import { dropTaskDrafts } from '../drafts/task-drafts';
import { liveLists } from './live-lists';
import { isOpen } from './read-task';
import { type Call, wasWritten } from './was-written';

/** How long to ask what has become of a record. */
const PATIENCE = 10_000;

/**
 * Writes a task whole. The service may have got it though no answer came: then it is asked for the record, so that
 * nobody repeats a step that was taken.
 */
export async function sendRecord(
  record: ITask,
  call: Call = 'update',
): Promise<Pick<IHttpResult, 'status' | 'message'>> {
  const answer = await TasksClient[call](record);
  const isStored = answer.status === NO_ANSWER && (await hasArrived(record, call));
  if (isStored || answer.status < 400) {
    void dropTaskDrafts(record);
    const isClosed = call === 'complete' && isOpen(record);
    liveLists().put(isClosed ? { ...record, state: 'COMPLETED' } : record);
  }
  return isStored ? { status: 200, message: 'success' } : answer;
}

async function hasArrived(sent: ITask, call: Call): Promise<boolean> {
  const { store, hash } = sent;
  const fields = { history: 1, user_closed: 1, date_closed: 1 } as const;
  const answer = await Promise.race([
    TasksClient.findTasksByQuery({ store, hash }, 0, 1, fields),
    sleep(PATIENCE),
  ]);
  const kept = answer?.data?.result?.[0];
  return kept !== undefined && wasWritten(kept, sent, call);
}
