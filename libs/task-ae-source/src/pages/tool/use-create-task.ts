import { notify, useLeavePage, withOverlay } from '@mobile/feature-kit';
import { useProfile } from '@mobile/my-profile-source';
import type { TaskProduct } from '@mobile/ondra-br-common-components';
import { raiseTask } from '@mobile/task-kind';

/** Gives the function that asks for a count of one product. */
export function useCreateTask(): (product?: TaskProduct) => Promise<void> {
  const { store } = useProfile();
  const leave = useLeavePage();
  return async (product) => {
    if (!product) return notify('error', 'Produto não informado');
    const { raised } = await withOverlay('Criando...', () =>
      raiseTask({ kind: 'ae', product, data: { origin: 'AE' }, store: store?.Loja }),
    );
    if (raised === 'open') {
      notify('warning', 'Já há um alerta de ajuste de estoque pendente para esse produto.');
    } else if (raised === 'created') {
      notify('success', 'Tarefa criada com sucesso');
    } else {
      return notify('error', 'Ocorreu um erro ao criar a tarefa');
    }
    leave();
  };
}
