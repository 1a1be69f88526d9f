import type { Motives } from '@mobile/goods-movement';
import type { IDestinations, IQidPreCollection } from '@mobile/ondra-br-common-components';

/** The lists from which the user chooses. Absent where they could not be loaded. */
interface Choices {
  /** Destinations and deposits. */
  destinations?: Required<IDestinations>;
  motives?: Motives;
}

const isListed = (
  { IV_DESTINO, IV_DEPOSITO }: IQidPreCollection,
  destinations: Required<IDestinations>,
) =>
  destinations.ET_DESTINOS.some(({ DESTINO }) => DESTINO === IV_DESTINO) &&
  destinations.ET_DEPOSITOS.some(({ DEPOSITO }) => DEPOSITO === IV_DEPOSITO);

/**
 * Whether destination, deposit and reason are chosen, so that products can be scanned. A new movement begins with the
 * choices of the last one. They must still be listed: the page shows only listed ones as chosen. A reason is needed
 * exactly when the destination lists some; one that isn't listed has been dropped before (`dropUnknownMotive`). Lists
 * that could not be loaded hold nothing up.
 */
export const canAddProducts = (
  movement: IQidPreCollection,
  { destinations, motives }: Choices,
): boolean =>
  Boolean(movement.IV_DEPOSITO && movement.IV_DESTINO) &&
  (!destinations || isListed(movement, destinations)) &&
  (!motives || Boolean(movement.IV_MOTIVO) === motives.length > 0);
