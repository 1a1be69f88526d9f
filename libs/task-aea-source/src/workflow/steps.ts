import type {
  IStateTag,
  ITask,
  TaskRole,
  TaskStep,
  WorkflowStep,
} from '@mobile/ondra-br-common-components';
import { WHOLESALE_ROLE_AT_STEP } from '@mobile/task-kind';

/** How a count is approved at a step. The approval hands the task on to the next person. */
interface Approval {
  button: string;
  /** The question before the approval is sent. */
  dialog: { title: string; subtitle: string };
  /**
   * The second button: `otherDecision` for one task, `otherBulkDecision` for several at once. A justified task goes
   * on as after an approval, a returned one is counted anew, a rejected one is over. One task can also be rejected at
   * each step, beside its count.
   */
  otherDecision: 'JUSTIFIED' | 'RETURNED';
  otherBulkDecision: 'JUSTIFIED' | 'REJECTED';
}

/** The person who has the task. */
interface StepHolder {
  tag: IStateTag;
  /** `undefined` for the stock manager, who still has to count. */
  approval: Approval | undefined;
}

/** Who has the task, from the first step to the last. At all others it is over. */
const STEPS: Partial<Record<TaskStep, StepHolder>> = {
  TO_STOCK_MANAGER: {
    tag: { text: 'Gestor Estoque Loja', status: 'sky-blue' },
    approval: undefined,
  },
  TO_MANAGER_APPROVAL: {
    tag: { text: 'Gerente Loja', status: 'purple' },
    approval: {
      button: 'Enviar Gestor de Estoque ADM',
      dialog: {
        title: 'Você está prestes a fazer uma aprovação',
        subtitle: 'Tem certeza de que deseja aprovar a tarefa e enviar para Gestor de estoque ADM?',
      },
      otherDecision: 'JUSTIFIED',
      otherBulkDecision: 'JUSTIFIED',
    },
  },
  TO_STOCK_MANAGER_ADMIN: {
    tag: { text: 'Gestor Estoque ADM', status: 'pink' },
    approval: {
      button: 'Enviar Consinco',
      dialog: {
        title: 'Deseja confirmar o envio ao Consinco',
        subtitle: 'Tem certeza de que deseja aprovar a tarefa e enviar a Consinco?',
      },
      otherDecision: 'RETURNED',
      otherBulkDecision: 'REJECTED',
    },
  },
} satisfies Record<WorkflowStep<'aea'>, StepHolder>;

type TaskAtStep = Pick<ITask, 'internal_status'>;

export const getStepHolder = ({ internal_status }: TaskAtStep): StepHolder | undefined =>
  internal_status && STEPS[internal_status];

const ROLES: Partial<Record<TaskStep, TaskRole>> = WHOLESALE_ROLE_AT_STEP;

/** The role in which a user acts on the task at its step. */
export const getRole = ({ internal_status }: TaskAtStep): TaskRole | undefined =>
  internal_status && ROLES[internal_status];

/** A tag that names the person who has the task. */
export const stepTags = (task: TaskAtStep): IStateTag[] => {
  const step = getStepHolder(task);
  return step ? [step.tag] : [];
};

/** How the count is approved at the task's step; `undefined` when no count waits for an approval. */
export const getApproval = (task: TaskAtStep): Approval | undefined =>
  getStepHolder(task)?.approval;

/** Tasks of one step can be decided on together. */
export function filterEarliestStep<Task extends TaskAtStep>(tasks: Task[]): Task[] {
  const first = Object.keys(STEPS).find((step) =>
    tasks.some(({ internal_status }) => internal_status === step),
  );
  return tasks.filter(({ internal_status }) => internal_status === first);
}
