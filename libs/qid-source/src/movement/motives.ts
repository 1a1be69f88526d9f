import { findMotives } from '@mobile/goods-movement';
import type { IQidPreCollection } from '@mobile/ondra-br-common-components';

export type Motives = Awaited<ReturnType<typeof findMotives>>;

/** The reasons of a destination; none where it needs none. */
export const motivesOf = async (destination: string): Promise<Motives> =>
  destination ? findMotives(destination, 'Erro ao buscar destinos e depósitos') : [];

/** Whether products can be read for the movement: a reason is needed exactly where there are some to choose from. */
export const isChosen = (movement: IQidPreCollection, motives: Motives): boolean =>
  Boolean(movement.IV_DEPOSITO && movement.IV_DESTINO) &&
  Boolean(movement.IV_MOTIVO) === motives.length > 0;
