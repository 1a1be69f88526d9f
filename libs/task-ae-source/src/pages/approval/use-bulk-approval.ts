import { useProfile } from '@mobile/my-profile-source';
import { submitSteps, writeStep } from '@mobile/task-kind';
import { notifyNoPermission } from '../../contexts/notify-no-permission';
import type { IStockAdjustment } from '../../stock-adjustment';
import { getStepChange } from '../../workflow/get-step-change';
import { MOVES } from '../../workflow/moves';

const TEXTS = {
  all: 'Os pedidos de aprovação foram enviados para o assistente',
  some: 'Alguns pedidos não foram enviados para o assistente',
  none: 'Erro ao enviar os pedidos de aprovação para o assistente.',
  log: MOVES.approve.log, // for the console
};

/** Approves several counts with one remark. What fails stays in the list for another try. */
export function useBulkApproval() {
  const { findUserProfile, userAD, userName } = useProfile();

  return async (tasks: IStockAdjustment[], justification?: string): Promise<void> => {
    const heldRole = findUserProfile().approve;
    if (!heldRole || !userAD) return notifyNoPermission();
    const change = getStepChange('approve', heldRole, { justification });
    const user = { userName, userAD };
    await submitSteps(
      tasks,
      (task, readInBatch) => writeStep(task, change, user, { read: readInBatch }),
      TEXTS,
    );
  };
}
