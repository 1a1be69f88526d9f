import { type From, notify } from '@mobile/feature-kit';
import { type IDestinations, QidClient } from '@mobile/ondra-br-common-components';

type Destinations = Required<IDestinations>;

/**
 * Where goods of the store can go, and the deposits from which they are taken. Tells the user when there are none.
 *
 * @param isRenewal the app asks by itself, not the user: a failure then isn't told
 */
export async function askDestinations(
  from: From,
  storeId: string,
  isRenewal = false,
): Promise<Destinations | undefined> {
  const { status, data } = await from(QidClient).getDestino(storeId);
  const { ET_DESTINOS, ET_DEPOSITOS } = data ?? {};
  if (isRenewal && !(ET_DESTINOS && ET_DEPOSITOS)) return undefined;
  if (status >= 400) notify('error', 'Erro ao buscar destinos e depósitos');
  else if (ET_DESTINOS && ET_DEPOSITOS) return { ET_DESTINOS, ET_DEPOSITOS };
  else notify('warning', 'Não foi encontrado destinos e depósitos válidos');
  return undefined;
}
