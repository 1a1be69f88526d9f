import { posPrice } from '@mobile/feature-kit';
import { type IProduct, number2Currency } from '@mobile/ondra-br-common-components';
import type { TillPrice } from '../lookup/use-till-price';
import { parseOrZero } from './parse-or-zero';

interface TillNotice {
  title: string;
  price: string;
}

/** The notice that the tills charge another price than the ERP says; nothing if both are the same. */
export function tillNotice(
  product: Partial<IProduct>,
  { dizezuvu, tillPricePromise }: TillPrice,
): TillNotice | undefined {
  const price = posPrice(dizezuvu);
  const isLoading = tillPricePromise !== undefined;
  if (!dizezuvu || isLoading || price === parseOrZero(product.priceCurrent)) return undefined;
  return { title: 'O preço ERP é diferente do preço PDV.', price: number2Currency(price) };
}
