import { notify, withOverlay } from '@mobile/feature-kit';
import { XModal } from '@team_tovi/kelpa';
import { type OrderedTask, orderTask, type RaisableKind, type TaskOrder } from './order-task';

const NAMES: Record<RaisableKind, string> = {
  ae: 'ajuste de estoque',
  av: 'alerta de validade',
  rg: 'reabastecimento de gôndola',
  ee: 'emissão de etiqueta',
};

function notifyOutcome(kind: RaisableKind, { raised }: OrderedTask) {
  const advice = kind === 'av' ? ' Confira se a data é a mesma.' : '';
  if (raised === 'created') notify('success', 'Tarefa criada com sucesso.');
  else if (raised === 'open')
    notify('warning', `Já há uma tarefa pendente para esse produto.${advice}`);
  else notify('error', 'Não foi possível criar a tarefa. Tente novamente.');
}

interface ConfirmTaskProps {
  kind: RaisableKind;
  order: TaskOrder;
  onClose(): void;
  /** The product has such a task now: a new one, or one that was open before. What this sends is waited for. */
  onRaised?(kind: RaisableKind, task: OrderedTask): Promise<void> | void;
}

/** Asks before a task is raised for a product, and raises it. */
export default function ConfirmTask({ kind, order, onClose, onRaised }: ConfirmTaskProps) {
  const confirm = async () => {
    const ordered = await withOverlay('Enviando...', async () => {
      const task = await orderTask(kind, order);
      if (task.raised === 'created' || task.raised === 'open') await onRaised?.(kind, task);
      return task;
    });
    onClose();
    notifyOutcome(kind, ordered);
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
