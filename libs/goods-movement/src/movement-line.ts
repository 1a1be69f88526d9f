import { APP_ORIGIN, type IMovementLine } from '@mobile/ondra-br-common-components';
import { formatErpSku } from '@mobile/platform';

/** Where goods go and why, by the ERP's codes. */
export interface MovementChoice {
  destination: string;
  deposit: string;
  /** Empty where the destination needs none. */
  motive: string;
}

interface Moved extends MovementChoice {
  ean?: string | number;
  sku?: string | number;
  /** With a decimal point. */
  quantity: string;
  /** The directory login. */
  login: string;
  storeId: string;
}

/**
 * One product of a movement, as the ERP takes it. `IV_MATERIAL` is its bar code if `IV_EAN` is "X", else its number.
 */
export const movementLine = (moved: Moved): IMovementLine => ({
  IV_DEPOSITO: moved.deposit,
  IV_DESTINO: moved.destination,
  IV_EAN: moved.ean ? 'X' : '',
  IV_MATERIAL: moved.ean ? String(moved.ean) : formatErpSku(moved.sku ?? ''),
  IV_MOTIVO: moved.motive,
  IV_ORIGEM: APP_ORIGIN,
  IV_QUANTIDADE: moved.quantity,
  IV_USUARIO: moved.login,
  IV_WERKS: moved.storeId,
});
