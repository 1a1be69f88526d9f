import { movementLine } from '@mobile/goods-movement';
import type { IMovementLine, IQidPreCollection } from '@mobile/ondra-br-common-components';
import { mergeItemsWithQuantity } from './moved-items';
import { formatErpQuantity } from './quantity';

/** A movement as the ERP takes it: a line for each product, in the name of the user who began it. */
export const createMovementLines = (movement: IQidPreCollection): IMovementLine[] =>
  mergeItemsWithQuantity(movement.PRODUTOS).map((item) =>
    movementLine({
      ean: item.ean,
      sku: item.sku,
      quantity: formatErpQuantity(item),
      destination: movement.IV_DESTINO,
      deposit: movement.IV_DEPOSITO,
      motive: movement.IV_MOTIVO,
      login: movement.IV_USUARIO,
      storeId: movement.IV_WERKS,
    }),
  );
