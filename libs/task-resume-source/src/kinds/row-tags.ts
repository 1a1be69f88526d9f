import type { IStateTag } from '@mobile/ondra-br-common-components';
import { findStep as stepTag } from '@mobile/task-ae-source';
import type { ISummaryTask } from './summary-task';

/**
 * The tags of the summary's rows. They go by the task alone, since the summary loads no products: so they differ from
 * those in the kinds' own lists. A tag with a `state` is filled, one with a `status` only has that colour.
 */

type Tag = IStateTag | false | undefined;
const tags = (...list: Tag[]): IStateTag[] => list.filter((tag) => !!tag);

const NO_STOCK: IStateTag = { text: 'Sem estoque', state: 'error' };
const PROMOTION: IStateTag = { text: 'Promoção', state: 'success' };
const PRICE_AUDIT: IStateTag = { text: 'Auditoria de LCM', status: 'pink' };

/** An unknown stock counts as none. */
const isSoldOut = ({ stock }: ISummaryTask) => !stock || stock <= 0;

export const restockingTags = (task: ISummaryTask) =>
  tags(
    task.flag_no_stock && NO_STOCK,
    task.flag_promo && PROMOTION,
    task.flag_date_critical && { text: 'Data Crítica', state: 'info-pink' },
    task.origin === 'LCM' && PRICE_AUDIT,
  );

export const lostSaleTags = (task: ISummaryTask) => tags(task.flag_no_stock && NO_STOCK);

export const ruptureTags = (task: ISummaryTask) =>
  tags(
    task.is_product_replaced
      ? { text: 'Item Substituído', status: 'orange' }
      : { text: 'Item Faltante', status: 'sky-blue' },
    ...lostSaleTags(task),
  );

export const labelTags = ({ origin }: ISummaryTask) =>
  tags(
    origin === 'DPE' && { text: 'Divergência', status: 'orange' },
    origin === 'LCM' && PRICE_AUDIT,
  );

export const adjustmentTags = (task: ISummaryTask) =>
  tags(
    task.history?.some(({ type_action }) => type_action === 'RETURNED') && {
      text: 'Devolvido',
      state: 'warning',
    },
    stepTag(task),
  );

export const minimumStockTags = (task: ISummaryTask) => tags(isSoldOut(task) && NO_STOCK);
