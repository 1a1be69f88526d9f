import { origin2Desc, type TaskStep, type WorkflowStep } from '@mobile/ondra-br-common-components';
import { formatStoreTime } from '@mobile/platform';
import { latestEntry, totalOf } from '@mobile/task-kind';
import type { IStockAdjustment } from '../stock-adjustment';
import type { Column } from './column';

/** Whose turn it is. */
const RESPONSIBLE: Partial<Record<TaskStep, string>> = {
  AWAIT_DECISION: 'Gerente / Liderança',
  TO_MANAGER_APPROVAL: 'Gerente / Liderança',
  TO_CHECKER: 'Conferente',
  TO_PREVENTION: 'Prevenção',
  TO_ASSISTANT_TOMA: 'Assistente Toma',
  TO_ASSISTANT_APPROVAL: 'Assistente Aprova',
} satisfies Record<WorkflowStep<'ae'>, string>;

/**
 * What has become of a task. Coarser than its tags on screen: a task that went back to the checker is open like any
 * other.
 */
function getOutcome(task: IStockAdjustment): string {
  if (task.state === 'PENDING') return 'Pendente';
  if (task.state === 'CANCELED') return 'Cancelado';
  const last = latestEntry(task)?.type_action;
  if (task.state === 'COMPLETED' && last === 'APPROVED') return 'Ajustado';
  // Discarded tasks, and those that were closed without a decision.
  return last === 'REJECTED' ? 'Rejeitado' : 'Excluído';
}

const dateAndTime = (date?: string) => {
  const { day, time } = formatStoreTime(date);
  return `${day} ${time}`.trim();
};

const ifAdjusted =
  (count: (task: IStockAdjustment) => number | undefined) => (task: IStockAdjustment) =>
    getOutcome(task) === 'Ajustado' ? count(task) : '';

/** The report's columns about the task itself. */
export const TASK_COLUMNS: Column<IStockAdjustment>[] = [
  { title: 'Bandeira', value: (_task, store) => store.flag_flag },
  { title: 'Regional', value: (_task, store) => store.region_description },
  { title: 'Loja', value: ({ store }) => store },
  { title: 'Origem', value: ({ origin }) => origin2Desc(origin) },
  { title: 'Data de Criação', value: ({ created_at }) => dateAndTime(created_at) },
  { title: 'Criado por', value: ({ user_name, user }) => user_name || user, fallback: 'ERP' },
  { title: 'Setor', value: ({ sector }) => sector, fallback: 'Não informado' },
  { title: 'Seção', value: ({ section }) => section, fallback: 'Não informada' },
  { title: 'SKU', value: ({ sku }) => sku },
  { title: 'EAN', value: ({ ean }) => ean },
  { title: 'Descrição Produto', value: ({ product_name }) => product_name },
  {
    title: 'Preço Origem',
    value: ({ current_price }) => current_price,
    fallback: 'Não informado',
  },
  { title: 'Status Tarefa', value: getOutcome },
  {
    title: 'Responsável Atual',
    value: ({ internal_status }) => internal_status && RESPONSIBLE[internal_status],
  },
  { title: 'Depósito', value: ({ stock_origin }) => stock_origin, fallback: 'Não informado' },
  { title: 'Estoque Origem', value: ({ stock }) => stock, fallback: 'Não informado' },
  { title: 'Unidade de Medida', value: ({ unit }) => unit, fallback: 'Não informado' },
  {
    title: 'Qtd. Aprovada Salão',
    value: ifAdjusted(({ current_count_sales_hall }) => current_count_sales_hall),
  },
  {
    title: 'Qtd. Aprovada Depósito',
    value: ifAdjusted(({ current_count_deposit }) => current_count_deposit),
  },
  {
    title: 'Qtd. Aprovada',
    value: ifAdjusted(({ current_count_sales_hall, current_count_deposit }) =>
      totalOf(current_count_sales_hall, current_count_deposit),
    ),
  },
  { title: 'Usuário Encerramento', value: ({ user_closed }) => user_closed },
  { title: 'Data Encerramento', value: ({ date_closed }) => dateAndTime(date_closed) },
];
