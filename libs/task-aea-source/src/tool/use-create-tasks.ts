import { notifyBatch, runBatch, withOverlay } from '@mobile/feature-kit';
import { useProfile } from '@mobile/my-profile-source';
import { PERMISSIONS } from '@mobile/ondra-br-common-components';
import { writeTask } from '@mobile/task-kind';
import type { IWholesaleAdjustment } from '../wholesale-adjustment';
import { type CountPeriod, createCountTask } from './count-task';
import { isNegativeStock } from './find-tool-tasks';

const TEXTS = {
  all: 'A tarefa foi criada com sucesso.',
  some: 'Algumas tarefas não foram criadas.',
  none: 'Erro ao criar as tarefas.',
};

/** What `runBatch` takes for a success. A failure raises. */
const WRITTEN = { status: 200 };

/**
 * Turns products with negative stock into tasks to count them. Those that a colleague has turned into tasks meanwhile
 * stay as they are, and the user is told that they failed.
 */
export function useCreateTasks(onDone: (done: IWholesaleAdjustment[]) => void) {
  const { store, hasPermByName, userAD, userName, handleAnalytics } = useProfile();
  const canCreate =
    hasPermByName(PERMISSIONS.TASK_AEA_GENERAL) ||
    hasPermByName(PERMISSIONS.TASK_AEA_STOCK_MANAGER);

  return async (items: IWholesaleAdjustment[], period: CountPeriod): Promise<void> => {
    if (!items.length || !canCreate || !store || !userAD) return;
    const outcome = await withOverlay('Enviando...', () =>
      runBatch(
        items,
        async (item) => {
          await writeTask({
            seen: item,
            canWrite: isNegativeStock,
            prepare(now) {
              handleAnalytics('TAREF_AEA_AEN_CREATE', { ean: now.ean });
              return createCountTask(now, period, { userAD, userName });
            },
          });
          return WRITTEN;
        },
        { order: 'in parallel', keyOf: ({ hash }) => hash },
      ),
    );
    onDone(outcome.done);
    notifyBatch(outcome, TEXTS);
  };
}
