import type { From } from '@mobile/feature-kit';
import { askMotives, type Motives } from '@mobile/goods-movement';
import type { IQidPreCollection } from '@mobile/ondra-br-common-components';

/** The reasons of a destination, none where it needs none; nothing when they can't be had. */
export const motivesOf = async (from: From, destination: string): Promise<Motives | undefined> =>
  destination ? askMotives(from, destination, 'Erro ao buscar destinos e depósitos') : [];

/**
 * Whether products can be read for the movement: a reason is needed exactly where there are some to choose from. Where
 * nobody can tell, the movement goes as it is.
 */
export const isChosen = (movement: IQidPreCollection, motives?: Motives): boolean =>
  Boolean(movement.IV_DEPOSITO && movement.IV_DESTINO) &&
  (!motives || Boolean(movement.IV_MOTIVO) === motives.length > 0);
