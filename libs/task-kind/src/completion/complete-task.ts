import { notify, withOverlay } from '@mobile/feature-kit';
import {
  type IDizezuvuPrice,
  InjectorClient,
  type IProduct,
  type IStore,
  type ITask,
} from '@mobile/ondra-br-common-components';
import { sendRecord } from '../steps/send-record';
import { followUpProduct } from './follow-up-product';
import { labelRequest } from './label-request';

const TEXTS = {
  rg: {
    name: 'reabastecimento',
    pending: 'Já há um alerta de reabastecimento pendente para esse produto.',
    failed: 'Não foi possível criar o alerta para reabaster e encerrar a tarefa.',
  },
  ae: {
    name: 'ajuste de estoque',
    pending: 'Já há um alerta de ajuste de estoque em andamento para esse produto.',
    failed: 'Não foi possível criar o alerta de ajuste de estoque e encerrar a tarefa.',
  },
  ee: {
    name: 'emissão de etiqueta',
    pending: 'Já há um alerta de emissão de etiqueta pendente para esse produto.',
    failed: 'Não foi possível criar a emissão de etiqueta e encerrar a tarefa.',
  },
};

export type FollowUpKind = keyof typeof TEXTS;

/** A task that the answer to this one raises. */
export interface FollowUp<Task extends ITask = ITask> {
  kind: FollowUpKind;
  /** What it says it comes from. */
  origin: string;
  when(record: Task, store?: IStore): boolean | undefined;
  /** The product has an open task of that kind already. */
  on409: 'warn' | 'silent';
  /** Stops before the task is closed; or the task stays closed, and the user hears of it or not. */
  onFail: 'stop' | 'ignore' | 'tell';
}

export interface Completion<Task extends ITask = ITask> {
  before?: FollowUp<Task>[];
  after?: FollowUp<Task>[];
  /** Tells of the success; `created` has the follow-ups that are new. */
  ok(record: Task, created: Set<FollowUpKind>): string;
  /** The scanner is still open, with an overlay of its own. */
  isScanned?(record: Task): boolean;
}

interface Surroundings {
  product?: IProduct;
  dizezuvu?: IDizezuvuPrice;
  store?: IStore;
}

/** Raises what the answer asks for and closes the task, one call after the other. Tells the user how it went. */
export async function completeTask<Task extends ITask>(
  record: Task,
  completion: Completion<Task>,
  { product, dizezuvu, store }: Surroundings,
): Promise<boolean> {
  const { before = [], after = [], ok, isScanned } = completion;
  const created = new Set<FollowUpKind>();
  const log = (message: string, type = record.type.toUpperCase()) =>
    console.error(`Error when finish ${type} Task: `, message);

  /** Whether the next step may come. */
  async function raise({ kind, origin, when, on409, onFail }: FollowUp<Task>): Promise<boolean> {
    if (!when(record, store)) return true;
    const label = kind === 'ee' ? labelRequest(record, product, dizezuvu) : undefined;
    const about = label?.product ?? followUpProduct(record, product);
    const { status, message } = await InjectorClient.create(about, kind, {
      ...label?.data,
      origin,
    });
    if (status < 400) {
      created.add(kind);
      return true;
    }
    const { name, pending, failed } = TEXTS[kind];
    if (status === 409) {
      if (on409 === 'warn') notify('warning', pending);
      return true;
    }
    log(message, kind === 'ee' ? kind : undefined);
    if (onFail === 'stop') notify('error', failed);
    if (onFail === 'tell') {
      notify('error', `A tarefa de ${name} não foi criada. Crie-a na consulta do produto.`);
    }
    return onFail !== 'stop';
  }

  async function run(): Promise<boolean> {
    for (const followUp of before) if (!(await raise(followUp))) return false;
    const { status, message } = await sendRecord(record, 'complete');
    if (status >= 400) {
      log(message);
      notify('error', 'Não foi possível tratar o alerta. Tente novamente em alguns instantes.');
      return false;
    }
    for (const followUp of after) await raise(followUp);
    return true;
  }

  const isDone = await (isScanned?.(record) ? run() : withOverlay('Enviando...', run));
  if (isDone) notify('success', ok(record, created));
  return isDone;
}
