import type {
  IStateTag,
  ITask,
  TaskRole,
  TaskStep,
  WorkflowStep,
} from '@mobile/ondra-br-common-components';

interface Hand {
  /** In which role whoever acts at this step does so. */
  role: TaskRole;
  tag: IStateTag;
}

/** Who has the task. At any other step nobody has it any more. */
const STEPS: Partial<Record<TaskStep, Hand>> = {
  TO_STOCK_MANAGER: {
    role: 'STOCK_MANAGER',
    tag: { text: 'Gestor Estoque Loja', status: 'sky-blue' },
  },
  TO_MANAGER_APPROVAL: { role: 'MANAGER', tag: { text: 'Gerente Loja', status: 'purple' } },
  TO_STOCK_MANAGER_ADMIN: {
    role: 'STOCK_MANAGER_ADMIN',
    tag: { text: 'Gestor Estoque ADM', status: 'pink' },
  },
} satisfies Record<WorkflowStep<'aea'>, Hand>;

type AtStep = Pick<ITask, 'internal_status'>;

export const stepOf = ({ internal_status }: AtStep): Hand | undefined =>
  internal_status && STEPS[internal_status];

export const stepTags = (task: AtStep): IStateTag[] => {
  const step = stepOf(task);
  return step ? [step.tag] : [];
};

/** The count waits for one of the two who approve it. */
export const isCounted = ({ internal_status }: AtStep): boolean =>
  internal_status === 'TO_MANAGER_APPROVAL' || internal_status === 'TO_STOCK_MANAGER_ADMIN';
