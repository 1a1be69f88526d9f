import { notify, withOverlay } from '@mobile/feature-kit';
import { type IMotives, QidClient } from '@mobile/ondra-br-common-components';

type Motives = NonNullable<IMotives['IT_MOTIVOS']>;

/** The reasons to choose from for a destination; none where it needs none, and where they could not be fetched. */
export async function findMotives(
  destination: string,
  failed = 'Erro ao buscar motivos',
): Promise<Motives> {
  const { status, data } = await withOverlay('Buscando motivos...', () =>
    QidClient.getMotive(destination),
  );
  if (status >= 400) notify('error', failed);
  return (status < 400 && data?.IT_MOTIVOS) || [];
}
