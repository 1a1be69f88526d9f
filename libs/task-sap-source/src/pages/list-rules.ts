import type { RequestRules } from '@mobile/feature-kit';
import type { IPriceChange } from '../price-change';

/** Cancelled or discarded requests are on neither tab. */
export const LIST_RULES: RequestRules<IPriceChange> = {
  tabs: [
    { key: 'PENDING', label: 'Em curso', has: ({ state }) => state === 'PENDING' },
    {
      key: 'FINISHED',
      label: 'Finalizado',
      has: ({ state }) => state === 'COMPLETED',
      note: { type: 'info', text: 'Exibindo dados dos últimos 5 dias.' },
    },
  ],
  search: { textsOf: ({ product_name }) => [product_name] },
};
