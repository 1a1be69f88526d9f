import type { IStateTag, TaskStep, WorkflowStep } from '@mobile/ondra-br-common-components';
import { readNumber } from '@mobile/platform';
import ae from '@mobile/task-ae-source';
import type { ISummaryTask } from './summary-task';

type Tag = IStateTag | false | undefined;
const tags = (...list: Tag[]): IStateTag[] => list.filter((tag) => !!tag);

const noStock: IStateTag = { text: 'Sem estoque', state: 'error' };
const promotion: IStateTag = { text: 'Promoção', state: 'success' };
const audited: IStateTag = { text: 'Auditoria de LCM', status: 'pink' };

const isSoldOut = ({ stock }: ISummaryTask) => !stock || stock <= 0;

export const restockingTags = (task: ISummaryTask) =>
  tags(
    task.flag_no_stock && noStock,
    task.flag_promo && promotion,
    task.flag_date_critical && { text: 'Data Crítica', state: 'info-pink' },
    task.origin === 'LCM' && audited,
  );

export const lostSaleTags = (task: ISummaryTask) => tags(task.flag_no_stock && noStock);

export const ruptureTags = (task: ISummaryTask) =>
  tags(
    task.is_product_replaced
      ? { text: 'Item Substituído', status: 'orange' }
      : { text: 'Item Faltante', status: 'sky-blue' },
    ...lostSaleTags(task),
  );

export const labelTags = ({ origin }: ISummaryTask) =>
  tags(origin === 'DPE' && { text: 'Divergência', status: 'orange' }, origin === 'LCM' && audited);

export function stockTags({ stock }: ISummaryTask) {
  const amount = readNumber(stock ?? 0);
  return tags(
    amount === 0 && noStock,
    amount !== undefined && amount < 0 && { text: 'Estoque negativo', state: 'info-pink' },
  );
}

export const adjustmentTags = (task: ISummaryTask) =>
  tags(
    task.history?.some((entry) => entry?.type_action === 'RETURNED') && {
      text: 'Devolvido',
      state: 'warning',
    },
    ae.findStep(task),
  );

const WHOLESALERS: Partial<Record<TaskStep, IStateTag>> = {
  TO_MANAGER_APPROVAL: { text: 'Gerente Loja', status: 'purple' },
  TO_STOCK_MANAGER: { text: 'Gestor Estoque Loja', status: 'sky-blue' },
  TO_STOCK_MANAGER_ADMIN: { text: 'Gestor Estoque ADM', status: 'pink' },
} satisfies Record<WorkflowStep<'aea'>, IStateTag>;

export const wholesaleTags = ({ internal_status }: ISummaryTask) =>
  tags(internal_status && WHOLESALERS[internal_status]);

const VIEWS: Partial<Record<TaskStep, IStateTag>> = {
  NOT_VIEWED: { text: 'Não visualizado', status: 'orange' },
  VIEWED: { text: 'Visualizado', status: 'sky-blue' },
} satisfies Record<WorkflowStep<'lp'>, IStateTag>;

export const clearanceTags = ({ internal_status }: ISummaryTask) =>
  tags(internal_status && VIEWS[internal_status]);

export const minimumTags = (task: ISummaryTask) => tags(isSoldOut(task) && noStock);

export const competitionTags = (task: ISummaryTask) =>
  tags(...minimumTags(task), task.is_promotion && promotion);
