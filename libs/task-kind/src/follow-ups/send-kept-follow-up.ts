import { fetchOnce, notify, unwrap } from '@mobile/feature-kit';
import { capitalize, TasksClient } from '@mobile/ondra-br-common-components';
import { toStoreTime } from '@mobile/platform';
import { fetchTask } from '../steps/read-task';
import { wasWritten } from '../steps/was-written';
import { FOLLOW_UP_TEXTS } from './follow-up-texts';
import { type KeptFollowUp, removeFollowUp } from './kept-follow-ups';
import { raiseKeptFollowUp } from './raise-kept-follow-up';
import { isBeingAnswered } from './running-answers';

/**
 * Whether an earlier try has arrived, though its answer was lost. The service refuses a second task only while the
 * first is open, and a colleague may have finished that by now.
 */
async function wasRaised({ from, call, task }: KeptFollowUp): Promise<boolean> {
  // `complete` has closed the task that this one follows from, `update` has added a step to its history.
  const since = call === 'complete' ? from.date_closed : from.history?.at(-1)?.date_action;
  if (!since) return false;
  const answer = await fetchOnce({ because: 'Each try asks again' }, (readFrom) =>
    readFrom(TasksClient).findTasksByQuery({
      store: from.store,
      type: task.kind,
      sku: String(task.product.sku),
      // The service keeps the store's time of such tasks, written as if it were UTC.
      created_at: { $gte: toStoreTime(new Date(since)).toISOString() },
    }),
  );
  return unwrap(answer).result.some(({ origin }) => origin === task.data.origin);
}

/** Raises or drops a follow-up that an earlier run of the app has left on the device. */
export async function sendKeptFollowUp(kept: KeptFollowUp): Promise<void> {
  const { from, call, task } = kept;
  if (isBeingAnswered(from)) return;
  const known = await Promise.all([fetchTask(from), wasRaised(kept)]).catch(() => undefined);
  // An answer that the user has begun meanwhile takes care of the follow-ups.
  if (!known || isBeingAnswered(from)) return;
  const [cause, isThere] = known;
  // A cause that the service no longer has may have been closed long ago: its follow-up is raised.
  if (isThere || (cause && !wasWritten(cause, from, call))) return removeFollowUp(from, task);

  const { raised } = await raiseKeptFollowUp(from, task);
  // After other failures it stays on the device, for a later run of the app.
  if (raised !== 'refused') return;
  const { name } = FOLLOW_UP_TEXTS[task.kind];
  const product = capitalize(task.product.longName);
  notify(
    'error',
    `A tarefa de ${name} de ${product} não foi criada. Crie-a na consulta do produto.`,
  );
}
