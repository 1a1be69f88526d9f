import {
  type ILastGoodsMovement,
  type IQidPreCollection,
  SettingsClient,
} from '@mobile/ondra-br-common-components';

const NOTHING: ILastGoodsMovement = { store: '', destino: '', deposito: '', motivo: '' };

/**
 * What a new movement begins with: destination, deposit and reason of the last one that this device saved for the
 * store.
 */
export function getMovementDefaults(storeId: string): ILastGoodsMovement {
  const last = SettingsClient.get('QID_LAST_CONFIG');
  return last?.store === storeId ? { ...NOTHING, ...last } : NOTHING;
}

export const saveMovementDefaults = (movement: IQidPreCollection): Promise<unknown> =>
  SettingsClient.set('QID_LAST_CONFIG', {
    destino: movement.IV_DESTINO,
    deposito: movement.IV_DEPOSITO,
    motivo: movement.IV_MOTIVO,
    store: movement.IV_WERKS,
  });
