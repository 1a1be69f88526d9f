import { ConflictError, notify, write } from '@mobile/feature-kit';
import type { ITask } from '@mobile/ondra-br-common-components';
import { notifyAlreadyHandled } from './notify-already-handled';
import { fetchTaskOrListedCopy, isOpen } from './read-task';

const UNKNOWN =
  'Não foi possível verificar se o alerta segue aberto. Nada foi enviado: tente novamente em alguns instantes.';

/**
 * Sends something about a task to another service, but only while the task is open: that service knows nothing of
 * tasks, and would take the same thing again from a second colleague. Gives undefined if nothing was sent; the user
 * then knows why.
 * @param send has to find out by itself whether an earlier try has arrived
 */
export async function ifStillOpen<Sent>(
  task: ITask,
  send: () => Promise<Sent>,
): Promise<Sent | undefined> {
  let isSent = false;
  try {
    return await write({
      async hasConflict() {
        // Nothing if the task is gone. Throws if nobody can tell.
        const now = await fetchTaskOrListedCopy(task);
        return !now || !isOpen(now);
      },
      findSent: { skippedBecause: '`send` finds out by itself what has arrived' },
      send() {
        isSent = true;
        return send();
      },
    });
  } catch (error) {
    if (isSent) throw error;
    if (error instanceof ConflictError) notifyAlreadyHandled();
    else notify('error', UNKNOWN);
    return undefined;
  }
}
