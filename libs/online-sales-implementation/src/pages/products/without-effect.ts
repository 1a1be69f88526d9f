import type { CommonFilters, ContextFilters } from '@mobile/sales-module';

type Chosen = Pick<CommonFilters, 'isMonth' | 'ufs' | 'salesType'> &
  Pick<ContextFilters, 'storeBy'>;

/**
 * Names the chosen filters that the service doesn't apply to single products, such as the state. The figures of the
 * products can add up to more than those of their section, and the page says why. Empty when all filters count.
 */
export function withoutEffect(
  { isMonth, ufs, storeBy, salesType }: Chosen,
  { isUserList = false, isOfStore = false },
): string {
  const chosen = [
    isMonth && 'Vendas Acumuladas',
    ufs.length > 0 && !isOfStore && 'UF',
    storeBy === 2 && !isOfStore && 'Mesmas Lojas',
    isUserList && salesType && 'Tipo de venda',
  ].filter(Boolean);
  return chosen.length ? `Sem efeito aqui: ${chosen.join(', ')}` : '';
}
