import { posPrice } from '@mobile/feature-kit';
import { type IProduct, number2Currency } from '@mobile/ondra-br-common-components';
import type { TillPrice } from '../lookup/use-till-price';
import { parseOrZero } from './parse-or-zero';

interface DifferingTillPrice {
  /** Tells the user that the prices differ. */
  title: string;
  price: string;
}

/** The tills' price if it isn't the ERP's; nothing if both are the same, or until the tills have answered. */
export function differingTillPrice(
  product: Partial<IProduct>,
  { dizezuvu, pendingTillPrice }: TillPrice,
): DifferingTillPrice | undefined {
  const price = posPrice(dizezuvu);
  const isLoading = pendingTillPrice !== undefined;
  if (!dizezuvu || isLoading || price === parseOrZero(product.priceCurrent)) return undefined;
  return { title: 'O preço ERP é diferente do preço PDV.', price: number2Currency(price) };
}
