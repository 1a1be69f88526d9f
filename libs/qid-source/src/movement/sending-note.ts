import { MAY_BE_THERE } from '@mobile/goods-movement';
import type { IQidPreCollection } from '@mobile/ondra-br-common-components';
import { mergedItems, movedItems } from './moved-items';

/** What was read, but never counted, is gone with the movement once that is sent. */
function lossOf({ PRODUTOS }: IQidPreCollection): string {
  const count = mergedItems(PRODUTOS).length - movedItems(PRODUTOS).length;
  if (count === 0) return '';
  return count === 1
    ? 'Ao enviar, 1 produto sem quantidade será descartado. '
    : `Ao enviar, ${count} produtos sem quantidade serão descartados. `;
}

/** Stands below the question before a movement is sent. @param isUnclear an earlier try has got no answer */
export const sendingNote = (movement: IQidPreCollection, isUnclear: boolean): string =>
  lossOf(movement) + (isUnclear ? MAY_BE_THERE : 'A movimentação será enviada para o ERP');
