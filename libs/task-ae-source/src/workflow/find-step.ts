import type { IStateTag, ITask } from '@mobile/ondra-br-common-components';

const CHECKER: IStateTag = { text: 'Conferente', status: 'sky-blue' };
const PREVENTION: IStateTag = { text: 'Prevenção', status: 'yellow' };
const INVENTORY: IStateTag = { text: 'Gestão de Inventário', status: 'pink' };
const MANAGER: IStateTag = { text: 'Gerente de loja', status: 'purple' };

const STEPS: Record<string, IStateTag> = {
  TO_CHECKER: CHECKER,
  TO_PREVENTION: PREVENTION,
  TO_ASSISTANT_TOMA: INVENTORY,
  TO_ASSISTANT_APPROVAL: INVENTORY,
};

/** Who has to act next. */
export const findStep = ({ internal_status = '' }: Pick<ITask, 'internal_status'>): IStateTag =>
  STEPS[internal_status] ?? MANAGER;
