import type { IStateTag, ITask, TaskStep, WorkflowStep } from '@mobile/ondra-br-common-components';

const CHECKER: IStateTag = { text: 'Conferente', status: 'sky-blue' };
const PREVENTION: IStateTag = { text: 'Prevenção', status: 'yellow' };
const INVENTORY: IStateTag = { text: 'Gestão de Inventário', status: 'pink' };
const MANAGER: IStateTag = { text: 'Gerente de loja', status: 'purple' };

const STEPS: Partial<Record<TaskStep, IStateTag>> = {
  AWAIT_DECISION: MANAGER,
  TO_CHECKER: CHECKER,
  TO_PREVENTION: PREVENTION,
  TO_MANAGER_APPROVAL: MANAGER,
  TO_ASSISTANT_TOMA: INVENTORY,
  TO_ASSISTANT_APPROVAL: INVENTORY,
} satisfies Record<WorkflowStep<'ae'>, IStateTag>;

/** The tag of who has to act next: the manager, if the task doesn't tell. */
export const findStep = ({ internal_status }: Pick<ITask, 'internal_status'>): IStateTag =>
  (internal_status && STEPS[internal_status]) ?? MANAGER;
