import { notify, withOverlay } from '@mobile/feature-kit';
import { XModal } from '@team_tovi/kelpa';
import { type CreatedTask, createTask, type NewTask, type RaisableKind } from './create-task';

const NAMES: Record<RaisableKind, string> = {
  ae: 'ajuste de estoque',
  av: 'alerta de validade',
  rg: 'reabastecimento de gôndola',
  ee: 'emissão de etiqueta',
};

function notifyOutcome(kind: RaisableKind, { raised }: CreatedTask) {
  const advice = kind === 'av' ? ' Confira se a data é a mesma.' : '';
  if (raised === 'created') notify('success', 'Tarefa criada com sucesso.');
  else if (raised === 'open')
    notify('warning', `Já há uma tarefa pendente para esse produto.${advice}`);
  else notify('error', 'Não foi possível criar a tarefa. Tente novamente.');
}

interface ConfirmTaskProps {
  kind: RaisableKind;
  task: NewTask;
  onClose(): void;
  /** The product has such a task now: a new one, or one that was open before. The dialog waits for the promise. */
  onRaised?(kind: RaisableKind, task: CreatedTask): Promise<void> | void;
}

/** Asks before a task is raised for a product. */
export default function ConfirmTask({ kind, task, onClose, onRaised }: ConfirmTaskProps) {
  const confirm = async () => {
    const created = await withOverlay('Enviando...', async () => {
      const result = await createTask(kind, task);
      if (result.raised === 'created' || result.raised === 'open') await onRaised?.(kind, result);
      return result;
    });
    onClose();
    notifyOutcome(kind, created);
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
