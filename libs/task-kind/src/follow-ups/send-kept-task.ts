import { notify } from '@mobile/feature-kit';
import { capitalize, type ITask } from '@mobile/ondra-br-common-components';
import { fetchTask } from '../steps/read-task';
import { wasWritten } from '../steps/was-written';
import { followTask } from './follow-task';
import { FOLLOW_UP_TEXTS } from './follow-up-texts';
import { dropTask, type KeptTask } from './kept-tasks';
import { isBeingAnswered } from './running-answers';

/** Nobody knows whether the cause was written before the app ended: without it, nothing follows. */
export async function sendKeptTask({ from, call, task }: KeptTask): Promise<void> {
  if (isBeingAnswered(from)) return;
  let cause: ITask | undefined;
  try {
    cause = await fetchTask(from);
  } catch {
    return;
  }
  // The user may have begun to answer it anew meanwhile.
  if (isBeingAnswered(from)) return;
  if (cause && !wasWritten(cause, from, call)) return dropTask(from, task);

  const { raised } = await followTask(from, task);
  if (raised !== 'refused') return;
  const { name } = FOLLOW_UP_TEXTS[task.kind];
  const product = capitalize(task.product.longName);
  notify(
    'error',
    `A tarefa de ${name} de ${product} não foi criada. Crie-a na consulta do produto.`,
  );
}
