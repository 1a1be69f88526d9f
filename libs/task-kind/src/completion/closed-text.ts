import type { ITask } from '@mobile/ondra-br-common-components';

/** What the user reads once an alert is closed. A restocking task that was open before is told like a new one. */
export const closedText = ({ create_rg_task }: ITask): string =>
  create_rg_task
    ? 'O alerta foi tratado e a tarefa de reabastecimento foi criada com sucesso.'
    : 'O alerta foi tratado com sucesso.';
