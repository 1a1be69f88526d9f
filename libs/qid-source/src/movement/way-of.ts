import type { IQidPreCollection } from '@mobile/ondra-br-common-components';

/** Where the goods go, from which deposit and why. What the last movement has left behind stands there by its codes. */
export const wayOf = (movement: IQidPreCollection) => [
  { label: 'Destino', value: movement.IV_DESTINO },
  { label: 'Depósito', value: movement.depositoName ?? movement.IV_DEPOSITO },
  { label: 'Motivo', value: movement.motive ?? (movement.IV_MOTIVO || '-') },
];
