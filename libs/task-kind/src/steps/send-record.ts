import { type ITask, sleep, TasksClient } from '@mobile/ondra-br-common-components';
import type { IHttpResult } from '@mobile/platform';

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
  const isStored = answer.status === TIMED_OUT && (await hasLastStep(record));
  return isStored ? { status: 200, message: 'success' } : answer;
}

async function hasLastStep({ store, hash, history = [] }: ITask): Promise<boolean> {
  const answer = await Promise.race([
    TasksClient.findTasksByQuery({ store, hash }, 0, 1, { history: 1 }),
    sleep(PATIENCE),
  ]);
  const last = history.at(-1);
  const kept = answer?.data?.result?.[0]?.history ?? [];
  return kept.some(
    ({ date_action, userad_action }) =>
      date_action === last?.date_action && userad_action === last.userad_action,
  );
}
