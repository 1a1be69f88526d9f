/** Where in the store goods are counted. */
export type Place = 'hall' | 'deposit';

export const PLACES = {
  hall: { code: 'S', name: 'Salão' },
  deposit: { code: 'D', name: 'Depósito' },
} as const;
