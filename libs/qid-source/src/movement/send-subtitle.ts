import { MAY_HAVE_ARRIVED_TEXT } from '@mobile/goods-movement';
import type { IQidPreCollection } from '@mobile/ondra-br-common-components';
import { mergeItems, mergeItemsWithQuantity } from './moved-items';

/** Warns of products without a quantity: they aren't sent, and are lost once the movement leaves the device. */
function warnOfEmptyRows({ PRODUTOS }: IQidPreCollection): string {
  const count = mergeItems(PRODUTOS).length - mergeItemsWithQuantity(PRODUTOS).length;
  if (count === 0) return '';
  return count === 1
    ? 'Ao enviar, 1 produto sem quantidade será descartado. '
    : `Ao enviar, ${count} produtos sem quantidade serão descartados. `;
}

/**
 * Stands below the question whether to send a movement.
 *
 * @param isPossiblySent it was sent before, without a clear answer
 */
export const getSendSubtitle = (movement: IQidPreCollection, isPossiblySent: boolean): string =>
  warnOfEmptyRows(movement) +
  (isPossiblySent ? MAY_HAVE_ARRIVED_TEXT : 'A movimentação será enviada para o ERP');
