import type {
  IStateTag,
  ITask,
  TaskRole,
  TaskStep,
  WorkflowStep,
} from '@mobile/ondra-br-common-components';
import { WHOLESALE_STEPS } from '@mobile/task-kind';

/** Approving a count hands it on to whoever comes next. */
interface Approval {
  button: string;
  /** Asked before it is sent. */
  question: { title: string; subtitle: string };
  /** What else the step offers, for one task and for several at once. */
  or: 'JUSTIFIED' | 'RETURNED';
  orForMany: 'JUSTIFIED' | 'REJECTED';
}

interface Hand {
  tag: IStateTag;
  /** `undefined` where the count is still to be made. */
  approval: Approval | undefined;
}

/** Who has the task. At any other step nobody has it any more. */
const STEPS: Partial<Record<TaskStep, Hand>> = {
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
      or: 'JUSTIFIED',
      orForMany: 'JUSTIFIED',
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
      or: 'RETURNED',
      orForMany: 'REJECTED',
    },
  },
} satisfies Record<WorkflowStep<'aea'>, Hand>;

type AtStep = Pick<ITask, 'internal_status'>;

export const stepOf = ({ internal_status }: AtStep): Hand | undefined =>
  internal_status && STEPS[internal_status];

const ROLES: Partial<Record<TaskStep, TaskRole>> = WHOLESALE_STEPS;

/** In which role whoever acts on the task does so. */
export const roleAt = ({ internal_status }: AtStep): TaskRole | undefined =>
  internal_status && ROLES[internal_status];

export const stepTags = (task: AtStep): IStateTag[] => {
  const step = stepOf(task);
  return step ? [step.tag] : [];
};

/** How the count is approved that waits for it at the task's step. */
export const approvalOf = (task: AtStep): Approval | undefined => stepOf(task)?.approval;

/** Those that wait at the earliest step. */
export function atFirstStep<Task extends AtStep>(tasks: Task[]): Task[] {
  const first = Object.keys(STEPS).find((step) =>
    tasks.some(({ internal_status }) => internal_status === step),
  );
  return tasks.filter(({ internal_status }) => internal_status === first);
}
