import type { RequestRules } from '@mobile/feature-kit';
import type { IMinimumStockRequest } from '../minimum-stock-request';

const LAST_DAYS = 'Exibindo dados dos últimos 7 dias.';

const wasClosedAs =
  (outcome: string) =>
  ({ state, internal_status }: IMinimumStockRequest) =>
    state === 'COMPLETED' && internal_status === outcome;

export const TABS_AND_SEARCH: RequestRules<IMinimumStockRequest> = {
  tabs: [
    { key: 'pending', label: 'Aberto', has: ({ state }) => state === 'PENDING' },
    {
      key: 'completed',
      label: 'Ajustado',
      has: wasClosedAs('COMPLETED'),
      note: { type: 'success', text: LAST_DAYS },
    },
    {
      key: 'rejected',
      label: 'Rejeitado',
      has: wasClosedAs('REJECTED'),
      note: { type: 'error', text: LAST_DAYS },
    },
  ],
  search: {
    textsOf: ({ ean, sku, product_name }) => [ean, sku, product_name],
    changesCounts: true, // each tab counts what was found in it
    notFoundTexts: {
      title: 'Nenhum alerta encontrado',
      subtitle: 'O termo pesquisado não foi encontrado',
    },
  },
};
