import type { ITask } from '@mobile/ondra-br-common-components';

/** Says that the restocking task was created even if the product had an open one before. */
export const closedText = ({ create_rg_task }: ITask): string =>
  create_rg_task
    ? 'O alerta foi tratado e a tarefa de reabastecimento foi criada com sucesso.'
    : 'O alerta foi tratado com sucesso.';
