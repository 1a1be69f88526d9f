import {
  type ILastGoodsMovement,
  type IQidPreCollection,
  SettingsClient,
} from '@mobile/ondra-br-common-components';

const NOTHING: ILastGoodsMovement = { store: '', destino: '', deposito: '', motivo: '' };

/** What this device moved last, if it was in this store: the next movement is likely to go the same way. */
export function lastChoice(storeId: string): ILastGoodsMovement {
  const last = SettingsClient.get('QID_LAST_CONFIG');
  return last?.store === storeId ? { ...NOTHING, ...last } : NOTHING;
}

export const keepLastChoice = (movement: IQidPreCollection): Promise<unknown> =>
  SettingsClient.set('QID_LAST_CONFIG', {
    destino: movement.IV_DESTINO,
    deposito: movement.IV_DEPOSITO,
    motivo: movement.IV_MOTIVO,
    store: movement.IV_WERKS,
  });
