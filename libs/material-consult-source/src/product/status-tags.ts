import type { IProduct, IStateTag } from '@mobile/ondra-br-common-components';
import { parseNumber } from '@mobile/platform';
import { productTags } from '@mobile/task-kind';

function stockTags(stock?: string): IStateTag[] {
  const amount = parseNumber(stock);
  if (amount === 0) return [{ text: 'Sem estoque', state: 'error' }];
  return amount && amount < 0 ? [{ text: 'Estoque negativo', state: 'warning' }] : [];
}

export const statusTags = (product: IProduct): IStateTag[] =>
  productTags(product, stockTags(product.stockInventory));
