import type { Fact } from '@mobile/task-kind';
import type { IExpiredGoods } from './expired-goods';

/** Where and by whom the sale was stopped, if the till told. */
export function getCheckoutFacts({ checkout_meta: sale }: IExpiredGoods): Fact[] {
  if (!sale) return [];
  const { ticket, cashier, authorized } = sale;
  return [
    { label: 'PDV', value: ticket?.pos_id || '-' },
    { label: 'Cupom', value: ticket?.id || '-' },
    { label: 'Operador de Caixa', value: cashier?.name || '-' },
    { label: 'Autorizador', value: authorized?.name || '-' },
  ];
}
