import { type Motives, motiveOptions } from '@mobile/goods-movement';
import {
  APP_ORIGIN,
  formatDate,
  type IQidPreCollection,
  QidClient,
} from '@mobile/ondra-br-common-components';
import { clock, isSameCode } from '@mobile/platform';
import { getMovementDefaults } from './movement-defaults';

/** A movement without products, with destination, deposit and reason of the store's last one. */
export async function createMovement(
  storeId: string,
  login: string,
  userName = '',
): Promise<IQidPreCollection> {
  const { destino, deposito, motivo } = getMovementDefaults(storeId);
  return {
    id: await QidClient.unsentOf(storeId).newId(),
    IV_DEPOSITO: deposito,
    IV_DESTINO: destino,
    IV_MOTIVO: motivo,
    IV_ORIGEM: APP_ORIGIN,
    IV_USUARIO: login,
    IV_WERKS: storeId,
    created_at: formatDate(clock.today(), 'DD/MM/YYYY'),
    created_by: userName,
    PRODUTOS: [],
  };
}

/**
 * Checks the reason that a new movement has from the last one. It stays only if the destination still lists it, and is
 * then written as in that list. If the reasons can't be loaded (`undefined`), it stays as it is.
 */
export function dropUnknownMotive(
  movement: IQidPreCollection,
  motives: Motives | undefined,
): IQidPreCollection {
  if (!motives) return movement;
  const listed = motiveOptions(motives).find(({ value }) => isSameCode(value, movement.IV_MOTIVO));
  return { ...movement, motive: listed?.label, IV_MOTIVO: listed?.value ?? '' };
}
