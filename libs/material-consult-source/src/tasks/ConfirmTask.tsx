import { notify, withOverlay } from '@mobile/feature-kit';
import { XModal } from '@team_tovi/kelpa';
import { type RaisableKind, raiseTask, type TaskOrder } from './raise-task';

const NAMES: Record<RaisableKind, string> = {
  ae: 'ajuste de estoque',
  av: 'alerta de validade',
  rg: 'reabastecimento de gôndola',
  ee: 'emissão de etiqueta',
};

function tellOutcome(status = 400) {
  if (status < 400) notify('success', 'Tarefa criada com sucesso.');
  else if (status === 409) notify('warning', 'Já há uma tarefa pendente para esse produto.');
  else notify('error', 'Não foi possível criar a tarefa. Tente novamente.');
}

interface ConfirmTaskProps {
  kind: RaisableKind;
  order: TaskOrder;
  onClose(): void;
  /** What it promises belongs to the same work: the user waits for it. */
  onRaised?(kind: RaisableKind): unknown;
}

/** Asks before a task is raised for a product, and raises it. */
export default function ConfirmTask({ kind, order, onClose, onRaised }: ConfirmTaskProps) {
  const confirm = async () => {
    const result = await withOverlay('Enviando...', async () => {
      const result = await raiseTask(kind, order);
      if (result && result.status < 400) await onRaised?.(kind);
      return result;
    });
    onClose();
    tellOutcome(result?.status);
  };
  return (
    <XModal
      visible
      title={`Deseja criar a tarefa de ${NAMES[kind]} ?`}
      actions={[{ key: 'confirm', text: 'Confirmar', type: 'solid' }]}
      onActionClick={confirm}
      onClose={onClose}
    />
  );
}
