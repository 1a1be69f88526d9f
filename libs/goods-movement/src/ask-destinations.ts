import { notify } from '@mobile/feature-kit';
import { type IDestinations, QidClient } from '@mobile/ondra-br-common-components';

type Destinations = Required<IDestinations>;

/** Where goods of the store can go, and the deposits they are taken from. Tells the user when that isn't known. */
export async function askDestinations(storeId: string): Promise<Destinations | undefined> {
  const { status, data } = await QidClient.getDestino(storeId);
  const { ET_DESTINOS, ET_DEPOSITOS } = data ?? {};
  if (status >= 400) notify('error', 'Erro ao buscar destinos e depósitos');
  else if (ET_DESTINOS && ET_DEPOSITOS) return { ET_DESTINOS, ET_DEPOSITOS };
  else notify('warning', 'Não foi encontrado destinos e depósitos válidos');
  return undefined;
}
