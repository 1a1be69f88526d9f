import {
  type ILastGoodsMovement,
  type IQidPreCollection,
  SettingsClient,
} from '@mobile/ondra-br-common-components';

const NOTHING: ILastGoodsMovement = { store: '', destino: '', deposito: '', motivo: '' };

/**
 * Destination, deposit and reason of the last movement that this device saved for the store. A new one begins with
 * them.
 */
export function getLastChoice(storeId: string): ILastGoodsMovement {
  const last = SettingsClient.get('QID_LAST_CONFIG');
  return last?.store === storeId ? { ...NOTHING, ...last } : NOTHING;
}

/** Remembers the destination, deposit and reason of this movement for the next one. */
export const saveLastChoice = (movement: IQidPreCollection): Promise<unknown> =>
  SettingsClient.set('QID_LAST_CONFIG', {
    destino: movement.IV_DESTINO,
    deposito: movement.IV_DEPOSITO,
    motivo: movement.IV_MOTIVO,
    store: movement.IV_WERKS,
  });
