import type {
  IStateTag,
  ITask,
  TaskRole,
  TaskStep,
  WorkflowStep,
} from '@mobile/ondra-br-common-components';
import { WHOLESALE_STEPS } from '@mobile/task-kind';

/** How a count is approved at a step. The approval hands the task on to the next person. */
interface Approval {
  button: string;
  /** The question before the approval is sent. */
  question: { title: string; subtitle: string };
  /** What the step offers beside the approval: `otherDecision` for one task, `otherForMany` for several at once. */
  otherDecision: 'JUSTIFIED' | 'RETURNED';
  otherForMany: 'JUSTIFIED' | 'REJECTED';
}

/** The person who has the task. */
interface Holder {
  tag: IStateTag;
  /** `undefined` for the stock manager, who still has to count. */
  approval: Approval | undefined;
}

/** Who has the task at which step. At all other steps the task is over. */
const STEPS: Partial<Record<TaskStep, Holder>> = {
  TO_STOCK_MANAGER: {
    tag: { text: 'Gestor Estoque Loja', status: 'sky-blue' },
    approval: undefined,
  },
  TO_MANAGER_APPROVAL: {
    tag: { text: 'Gerente Loja', status: 'purple' },
    approval: {
      button: 'Enviar Gestor de Estoque ADM',
      question: {
        title: 'Você está prestes a fazer uma aprovação',
        subtitle: 'Tem certeza de que deseja aprovar a tarefa e enviar para Gestor de estoque ADM?',
      },
      otherDecision: 'JUSTIFIED',
      otherForMany: 'JUSTIFIED',
    },
  },
  TO_STOCK_MANAGER_ADMIN: {
    tag: { text: 'Gestor Estoque ADM', status: 'pink' },
    approval: {
      button: 'Enviar Consinco',
      question: {
        title: 'Deseja confirmar o envio ao Consinco',
        subtitle: 'Tem certeza de que deseja aprovar a tarefa e enviar a Consinco?',
      },
      otherDecision: 'RETURNED',
      otherForMany: 'REJECTED',
    },
  },
} satisfies Record<WorkflowStep<'aea'>, Holder>;

type AtStep = Pick<ITask, 'internal_status'>;

export const stepOf = ({ internal_status }: AtStep): Holder | undefined =>
  internal_status && STEPS[internal_status];

const ROLES: Partial<Record<TaskStep, TaskRole>> = WHOLESALE_STEPS;

/** The role in which a user acts on the task at its step. */
export const roleAt = ({ internal_status }: AtStep): TaskRole | undefined =>
  internal_status && ROLES[internal_status];

/** A tag that names the person who has the task. */
export const stepTags = (task: AtStep): IStateTag[] => {
  const step = stepOf(task);
  return step ? [step.tag] : [];
};

/** How the count is approved at the task's step; `undefined` when no count waits for an approval. */
export const approvalOf = (task: AtStep): Approval | undefined => stepOf(task)?.approval;

/** The tasks at the earliest step among them: only tasks of the same step can be decided on together. */
export function atFirstStep<Task extends AtStep>(tasks: Task[]): Task[] {
  const first = Object.keys(STEPS).find((step) =>
    tasks.some(({ internal_status }) => internal_status === step),
  );
  return tasks.filter(({ internal_status }) => internal_status === first);
}
