import { useProfile } from '@mobile/my-profile-source';
import { PERMISSIONS } from '@mobile/ondra-br-common-components';
import { submitSteps, writeTask } from '@mobile/task-kind';
import type { IWholesaleAdjustment } from '../wholesale-adjustment';
import { type CountPeriod, createCountTask } from './count-task';
import { isNegativeStock } from './find-tool-tasks';

const TEXTS = {
  all: 'A tarefa foi criada com sucesso.',
  some: 'Algumas tarefas não foram criadas.',
  none: 'Erro ao criar as tarefas.',
};

/**
 * Turns products with negative stock into tasks to count them. `onDone` gets all that are tasks by now, also those of a
 * colleague who was quicker.
 */
export function useCreateTasks(onDone: (converted: IWholesaleAdjustment[]) => void) {
  const { store, hasPermByName, userAD, userName, handleAnalytics } = useProfile();
  const canCreate =
    hasPermByName(PERMISSIONS.TASK_AEA_GENERAL) ||
    hasPermByName(PERMISSIONS.TASK_AEA_STOCK_MANAGER);

  return async (items: IWholesaleAdjustment[], period: CountPeriod): Promise<void> => {
    if (!items.length || !canCreate || !store || !userAD) return;
    const failed = await submitSteps(
      items,
      (item) =>
        writeTask({
          seen: item,
          canWrite: isNegativeStock,
          prepare(now) {
            handleAnalytics('TAREF_AEA_AEN_CREATE', { ean: now.ean });
            return createCountTask(now, period, { userAD, userName });
          },
        }),
      TEXTS,
    );
    onDone(items.filter((item) => !failed.includes(item)));
  };
}
