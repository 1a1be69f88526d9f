import { notify, useLeavePage, withOverlay } from '@mobile/feature-kit';
import { InjectorClient, type TaskProduct } from '@mobile/ondra-br-common-components';

/** Has one product counted. */
export function useCreateTask(): (product?: TaskProduct) => Promise<void> {
  const leave = useLeavePage();
  return async (product) => {
    if (!product) return notify('error', 'Produto não informado');
    const { status } = await withOverlay('Criando...', () =>
      InjectorClient.create(product, 'ae', { origin: 'AE' }),
    );
    if (status === 409) {
      notify('warning', 'Já há um alerta de ajuste de estoque pendente para esse produto.');
    } else if (status >= 400) {
      return notify('error', 'Ocorreu um erro ao criar a tarefa');
    } else {
      notify('success', 'Tarefa criada com sucesso');
    }
    leave();
  };
}
