import type { From } from '@mobile/feature-kit';
import { askMotives, type Motives } from '@mobile/goods-movement';
import type { IDestinations, IQidPreCollection } from '@mobile/ondra-br-common-components';

/** The reasons of a destination, none where it needs none; nothing when they can't be had. */
export const motivesOf = async (from: From, destination: string): Promise<Motives | undefined> =>
  destination ? askMotives(from, destination, 'Erro ao buscar destinos e depósitos') : [];

/** What there is to choose from; nothing where nobody can tell. */
interface Choices {
  listed?: Required<IDestinations>;
  motives?: Motives;
}

const isListed = (
  { IV_DESTINO, IV_DEPOSITO }: IQidPreCollection,
  listed: Required<IDestinations>,
) =>
  listed.ET_DESTINOS.some(({ DESTINO }) => DESTINO === IV_DESTINO) &&
  listed.ET_DEPOSITOS.some(({ DEPOSITO }) => DEPOSITO === IV_DEPOSITO);

/**
 * Whether products can be read for the movement. It begins with the way of the last one, of which only what the ERP
 * still lists looks chosen. A reason is needed exactly where there are some to choose from. Where nobody can tell, the
 * movement goes as it is.
 */
export const isChosen = (movement: IQidPreCollection, { listed, motives }: Choices): boolean =>
  Boolean(movement.IV_DEPOSITO && movement.IV_DESTINO) &&
  (!listed || isListed(movement, listed)) &&
  (!motives || Boolean(movement.IV_MOTIVO) === motives.length > 0);
