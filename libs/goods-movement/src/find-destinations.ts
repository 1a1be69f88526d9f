import { notify, withOverlay } from '@mobile/feature-kit';
import { type IDestinations, QidClient } from '@mobile/ondra-br-common-components';

/** Where goods of the store can go, and the deposits they are taken from. Tells the user when that isn't known. */
export async function findDestinations(
  storeId: string,
): Promise<Required<IDestinations> | undefined> {
  const { status, data } = await withOverlay('Buscando destinos e depósitos...', () =>
    QidClient.getDestino(storeId),
  );
  const { ET_DESTINOS, ET_DEPOSITOS } = data ?? {};
  if (status >= 400) notify('error', 'Erro ao buscar destinos e depósitos');
  else if (ET_DESTINOS && ET_DEPOSITOS) return { ET_DESTINOS, ET_DEPOSITOS };
  else notify('warning', 'Não foi encontrado destinos e depósitos válidos');
  return undefined;
}
