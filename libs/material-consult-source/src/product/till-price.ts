import { posPrice } from '@mobile/feature-kit';
import { type IProduct, number2Currency } from '@mobile/ondra-br-common-components';
import type { LateTills, TillPrice } from '../lookup/use-till-price';
import { numberOf } from './number-of';

interface TillNotice {
  title: string;
  price: string;
}

/** The titles for tills that answer late. All are equally long, so that a change of the title takes no further line. */
const WITHOUT_DIFFERENCE: Record<LateTills, string> = {
  asked: 'O preço PDV ainda não foi informado.',
  answered: 'O preço ERP e o preço PDV são iguais.',
  silent: 'O preço PDV não pôde ser consultado.',
};

/**
 * The notice that the tills charge another price than the ERP says; nothing if both are the same. When the tills come
 * late, there is a notice in any case: it keeps the room, so that the buttons below don't move when the price comes.
 */
export function tillNotice(
  product: Partial<IProduct>,
  { dizezuvu, lateTills }: TillPrice,
): TillNotice | undefined {
  const price = posPrice(dizezuvu);
  const isKnown = !lateTills || lateTills === 'answered';
  if (dizezuvu && isKnown && price !== numberOf(product.priceCurrent)) {
    return { title: 'O preço ERP é diferente do preço PDV.', price: number2Currency(price) };
  }
  if (!lateTills) return undefined;
  return { title: WITHOUT_DIFFERENCE[lateTills], price: isKnown ? number2Currency(price) : '-' };
}
