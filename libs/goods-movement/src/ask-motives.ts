import { type From, notify } from '@mobile/feature-kit';
import { type IMotives, QidClient } from '@mobile/ondra-br-common-components';

export type Motives = NonNullable<IMotives['IT_MOTIVOS']>;

/** The reasons to choose from for a destination, none where it needs none; nothing when they can't be had. */
export async function askMotives(
  from: From,
  destination: string,
  failed = 'Erro ao buscar motivos',
): Promise<Motives | undefined> {
  const { status, data } = await from(QidClient).getMotive(destination);
  if (status < 400) return data?.IT_MOTIVOS ?? [];
  notify('error', failed);
  return undefined;
}
