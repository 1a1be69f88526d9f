import { formatDate, type IQidPreCollection, QidClient } from '@mobile/ondra-br-common-components';
import { clock } from '@mobile/platform';
import { lastChoice } from './last-choice';
import { type Motives, motivesOf } from './motives';

interface Begun {
  movement: IQidPreCollection;
  motives: Motives;
}

/** An empty movement that goes the way of the store's last one, and the reasons there are for it. */
export async function newMovement(storeId: string, login: string, userName = ''): Promise<Begun> {
  const { destino, deposito, motivo } = lastChoice(storeId);
  const id = await QidClient.unsentOf(storeId).newId();
  const motives = motivo ? await motivesOf(destino) : [];
  const isKnown = motives.some(({ ID_MOTIVO }) => ID_MOTIVO === motivo);
  const movement: IQidPreCollection = {
    id,
    IV_DEPOSITO: deposito,
    IV_DESTINO: destino,
    IV_MOTIVO: isKnown ? motivo : '',
    IV_ORIGEM: 'A',
    IV_USUARIO: login,
    IV_WERKS: storeId,
    created_at: formatDate(clock.today(), 'DD/MM/YYYY'),
    created_by: userName,
    PRODUTOS: [],
  };
  return { movement, motives };
}
