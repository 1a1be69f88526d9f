import { type Motives, motiveOptions } from '@mobile/goods-movement';
import { formatDate, type IQidPreCollection, QidClient } from '@mobile/ondra-br-common-components';
import { clock, isSameCode } from '@mobile/platform';
import { lastChoice } from './last-choice';

/** An empty movement that goes the way of the store's last one. */
export async function newMovement(
  storeId: string,
  login: string,
  userName = '',
): Promise<IQidPreCollection> {
  const { destino, deposito, motivo } = lastChoice(storeId);
  return {
    id: await QidClient.unsentOf(storeId).newId(),
    IV_DEPOSITO: deposito,
    IV_DESTINO: destino,
    IV_MOTIVO: motivo,
    IV_ORIGEM: 'A',
    IV_USUARIO: login,
    IV_WERKS: storeId,
    created_at: formatDate(clock.today(), 'DD/MM/YYYY'),
    created_by: userName,
    PRODUTOS: [],
  };
}

/**
 * A remembered reason holds as long as the destination still has it, and goes out as it is written there now. One that
 * nobody can look up stays.
 */
export function withKnownMotive(
  movement: IQidPreCollection,
  motives: Motives | undefined,
): IQidPreCollection {
  if (!motives) return movement;
  const known = motiveOptions(motives).find(({ value }) => isSameCode(value, movement.IV_MOTIVO));
  return { ...movement, motive: known?.label, IV_MOTIVO: known?.value ?? '' };
}
