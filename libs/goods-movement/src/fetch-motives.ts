import { notify, type ReadFrom } from '@mobile/feature-kit';
import { type IMotives, QidClient } from '@mobile/ondra-br-common-components';

export type Motives = NonNullable<IMotives['IT_MOTIVOS']>;

/**
 * A destination's reasons: an empty list if it needs none, `undefined` if they could not be loaded.
 *
 * @param failureText what the user is told of a failure
 */
export async function fetchMotives(
  readFrom: ReadFrom,
  destination: string,
  failureText = 'Erro ao buscar motivos',
): Promise<Motives | undefined> {
  const { status, data } = await readFrom(QidClient).getMotive({
    params: { IV_TIPO_MOV: destination },
  });
  if (status < 400) return data?.IT_MOTIVOS ?? [];
  notify('error', failureText);
  return undefined;
}
