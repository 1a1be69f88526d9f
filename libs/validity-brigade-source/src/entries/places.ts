/** On the sales floor or in the stockroom. */
export type Place = 'hall' | 'deposit';

/** With the ERP's codes. */
export const PLACES = {
  hall: { code: 'S', name: 'Salão' },
  deposit: { code: 'D', name: 'Depósito' },
} as const;
