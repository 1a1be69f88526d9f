import { notify, withOverlay } from '@mobile/feature-kit';
import { useProfile } from '@mobile/my-profile-source';
import { XModal } from '@team_tovi/kelpa';
import { useLocation } from 'react-router-dom';
import { useMaterialContext } from '../contexts/material-context';
import { type RaisableKind, raiseTask } from './raise-task';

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

/** Asks before a task is raised for the product on screen, and raises it. */
export function ConfirmTaskModal() {
  const { store } = useProfile();
  const { pathname } = useLocation();
  const material = useMaterialContext();
  const { product, dizezuvu, validity, tasksList } = material;
  const { confirmTaskModal: kind, setConfirmTaskModal } = material;
  if (!kind || !product) return null;

  const confirm = async () => {
    const origin = pathname.includes('/price') ? 'CP' : 'CM';
    const order = { product, dizezuvu, validity, store: store?.Loja, origin };
    const result = await withOverlay('Enviando...', () => raiseTask(kind, order));
    setConfirmTaskModal(undefined);
    tellOutcome(result?.status);
    // The list may be on screen below the dialog.
    if (tasksList.outcome && result && result.status < 400) await tasksList.load();
  };
  return (
    <XModal
      visible
      title={`Deseja criar a tarefa de ${NAMES[kind]} ?`}
      actions={[{ key: 'confirm', text: 'Confirmar', type: 'solid' }]}
      onActionClick={confirm}
      onClose={() => setConfirmTaskModal(undefined)}
    />
  );
}
