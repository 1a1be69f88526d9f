import type { CommonFilters, ContextFilters } from '@mobile/sales-module';

type Chosen = Pick<CommonFilters, 'isMonth' | 'ufs' | 'salesType'> &
  Pick<ContextFilters, 'storeBy'>;

/**
 * What was chosen for the figures above and doesn't count for single products: these can add up to more. Nor does the
 * sale type in a list of one's own.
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
