import type { IProduct, IStateTag } from '@mobile/ondra-br-common-components';
import { readDecimal } from '../lookup/read-decimal';
import { isErpDay } from './erp-day';

/** What the user should know of a product before anything else. */
export function statusTags(product: Partial<IProduct>): IStateTag[] {
  const stock = readDecimal(product.stockInventory);
  const tags: (IStateTag | false)[] = [
    product.inactive === true && { text: 'Inativo', state: 'info-orange' },
    stock === 0 && { text: 'Sem estoque', state: 'error' },
    stock !== undefined && stock < 0 && { text: 'Estoque negativo', state: 'warning' },
    isErpDay(product.promotionEndDate) && { text: 'Promoção', state: 'success' },
  ];
  return tags.filter((tag) => tag !== false);
}
