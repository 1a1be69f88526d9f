import type { IProduct, IStateTag } from '@mobile/ondra-br-common-components';
import { parseNumber } from '@mobile/platform';
import { isOnPromotion } from '@mobile/task-kind';
import type { IRestocking } from './restocking';

/** Why a restocking matters, by the task and by the product as it is now. */
export function getRestockingTags(task: IRestocking, product?: IProduct): IStateTag[] {
  const stock = parseNumber(product?.stockInventory);
  // Half a unit can't be sold.
  const isSoldOut = stock !== undefined && Math.trunc(stock) <= 0;
  const tags: [boolean | undefined, IStateTag][] = [
    [product?.inactive, { text: 'Inativo', state: 'info-orange' }],
    [task.flag_no_stock || isSoldOut, { text: 'Sem estoque', state: 'error' }],
    [task.flag_promo || isOnPromotion(product), { text: 'Promoção', state: 'success' }],
    [task.flag_date_critical, { text: 'Data Crítica', state: 'info-pink' }],
    [task.origin === 'LCM', { text: 'Auditoria de LCM', state: 'info-pink' }],
    [task.origin === 'ANE', { text: 'Armazenado não Exposto', state: 'info-orange' }],
  ];
  return tags.flatMap(([isOn, tag]) => (isOn ? [tag] : []));
}
