import { judgeExpiry } from './judge-expiry';
import type { TypedRequest } from './typed-request';

/** Fruit and vegetables have no expiry date. */
export const hasExpiry = (section: string | undefined): boolean => section !== 'HORTIFRUTI';

/** Whether all that the motive asks for is there. */
export function canSend(typed: TypedRequest, section: string | undefined, today: Date): boolean {
  if (!(Number(typed.suggestedPrice) > 0)) return false;
  const hasSurplus = Boolean(typed.priceValidity) && (typed.qtdExcedente ?? 0) > 0;
  const isBlocked = hasExpiry(section) && judgeExpiry(typed, today) !== undefined;
  switch (typed.motive) {
    case 'wrong_promotional_price':
    case 'wrong_card_campaing':
      return typed.selectedWrongPromoPrice.length > 0 && typed.selectedWhatIsWrong !== '';
    case 'regular_price':
      return typed.selectedWrongRegularPrice.length > 0;
    case 'reaction_competitive_offer':
      return typed.concorrente.trim() !== '' && Boolean(typed.priceValidity);
    case 'overstocked_product':
      return hasSurplus && !isBlocked && (!hasExpiry(section) || Boolean(typed.productValidity));
    case 'bad_quality':
      return hasSurplus && !isBlocked;
    default:
      return false;
  }
}
