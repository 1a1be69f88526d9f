import type { RequestRules } from '@mobile/feature-kit';
import type { ICompetitorPrice } from '../competitor-price';

type TextField = 'created_at' | 'product_name';

/** By character code, as is wanted here: capitals come first and accented letters last. */
const compareBy =
  (field: TextField, direction: 1 | -1) => (a: ICompetitorPrice, b: ICompetitorPrice) => {
    const [first, second] = [a[field] ?? '', b[field] ?? ''];
    if (first === second) return 0;
    return first < second ? -direction : direction;
  };

const SORT_ORDERS: Record<string, { label: string; compare: ReturnType<typeof compareBy> }> = {
  createdDesc: { label: 'Mais recente', compare: compareBy('created_at', -1) },
  createdAsc: { label: 'Mais antigo', compare: compareBy('created_at', 1) },
  descriptionAsc: { label: 'Alfabético A-Z', compare: compareBy('product_name', 1) },
  descriptionDesc: { label: 'Alfabético Z-A', compare: compareBy('product_name', -1) },
};

export const TABS_AND_ORDERS: RequestRules<ICompetitorPrice> = {
  tabs: [
    { key: 'PENDING', label: 'Pendente', has: ({ state }) => state === 'PENDING' },
    {
      key: 'FINISHED',
      label: 'Finalizado',
      has: ({ state }) => state !== 'PENDING',
      note: {
        type: 'info',
        text: 'Os dados são dos últimos 10 dias.',
        emptyText: 'Exibindo dados dos últimos 10 dias.',
      },
    },
  ],
  order: {
    options: Object.entries(SORT_ORDERS).map(([value, { label }]) => ({ value, label })),
    initial: 'createdDesc',
    sort: (requests, order) => [...requests].sort(SORT_ORDERS[order]?.compare),
  },
};
