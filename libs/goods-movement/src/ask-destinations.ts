import { type From, notify } from '@mobile/feature-kit';
import { type IDestinations, QidClient } from '@mobile/ondra-br-common-components';

type Destinations = Required<IDestinations>;

/** Where goods of the store can go, and the deposits they are taken from. Tells the user when that isn't known, if they have asked. */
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
