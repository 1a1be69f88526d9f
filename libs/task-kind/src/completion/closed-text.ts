import type { ITask } from '@mobile/ondra-br-common-components';

/** Also when the restocking task was open before. */
export const closedText = ({ create_rg_task }: ITask): string =>
  create_rg_task
    ? 'O alerta foi tratado e a tarefa de reabastecimento foi criada com sucesso.'
    : 'O alerta foi tratado com sucesso.';
