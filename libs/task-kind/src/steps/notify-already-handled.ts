import { notify } from '@mobile/feature-kit';
import { capitalize, type ITask } from '@mobile/ondra-br-common-components';

/**
 * Tells the user that a colleague was quicker. The user's work isn't sent: it would replace the colleague's.
 * @param sent what has gone out to another service before
 */
export const notifyAlreadyHandled = (sent = 'Nada foi enviado.'): void =>
  notify('warning', `Outra pessoa já tratou esta tarefa. ${sent}`);

/** The same about some of several tasks. */
export const notifyLeftOut = (tasks: ITask[]): void =>
  notify(
    'warning',
    `Outra pessoa já tratou: ${tasks.map(({ product_name }) => capitalize(product_name)).join(', ')}.`,
    { duration: 15 }, // seconds: there may be many names
  );
