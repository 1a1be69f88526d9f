import type { IQidPreCollection } from '@mobile/ondra-br-common-components';

/**
 * A destination's code is its name. Deposit and reason have no names yet if they are remembered from the last movement,
 * and are shown as codes.
 */
export const movementFacts = (movement: IQidPreCollection) => [
  { label: 'Destino', value: movement.IV_DESTINO },
  { label: 'Depósito', value: movement.depositoName ?? movement.IV_DEPOSITO },
  { label: 'Motivo', value: movement.motive ?? (movement.IV_MOTIVO || '-') },
];
