import { notify, type ReadFrom } from '@mobile/feature-kit';
import { type IDestinations, QidClient } from '@mobile/ondra-br-common-components';

type Destinations = Required<IDestinations>;

/**
 * Where goods of the store can go, and the deposits from which they are taken. Tells the user when there are none.
 *
 * @param options.isQuiet the user isn't told of a failure
 */
export async function fetchDestinations(
  readFrom: ReadFrom,
  storeId: string,
  { isQuiet = false } = {},
): Promise<Destinations | undefined> {
  const { status, data } = await readFrom(QidClient).getDestino({
    params: { IT_LOJAS: [storeId] },
  });
  const { ET_DESTINOS, ET_DEPOSITOS } = data ?? {};
  if (isQuiet && !(ET_DESTINOS && ET_DEPOSITOS)) return undefined;
  if (status >= 400) notify('error', 'Erro ao buscar destinos e depósitos');
  else if (ET_DESTINOS && ET_DEPOSITOS) return { ET_DESTINOS, ET_DEPOSITOS };
  else notify('warning', 'Não foi encontrado destinos e depósitos válidos');
  return undefined;
}
