/** Where in the store the goods are: on the sales floor or in the store room. */
export type Place = 'hall' | 'deposit';

/** Each place with its code in the ERP. */
export const PLACES = {
  hall: { code: 'S', name: 'Salão' },
  deposit: { code: 'D', name: 'Depósito' },
} as const;
