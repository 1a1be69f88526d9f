import { questionsOf } from '../motives/motives';
import type { TypedRequest } from './typed-request';

const DAY = 24 * 60 * 60_000;
/** From then on the validity brigade sees to the product. */
const BRIGADE_DAYS = 35;

/** Days of the calendar, which daylight saving time doesn't change. */
const dayNumber = (date: Date) =>
  Date.UTC(date.getFullYear(), date.getMonth(), date.getDate()) / DAY;

/** Why a product's expiry date stands in the way of another price; nothing when it doesn't. */
export function judgeExpiry(
  { productValidity, motive }: Pick<TypedRequest, 'productValidity' | 'motive'>,
  today: Date,
): 'expired' | 'brigade' | undefined {
  if (!productValidity) return undefined;
  const days = dayNumber(new Date(productValidity)) - dayNumber(today);
  if (days <= 0) return 'expired';
  const isForBrigade = questionsOf(motive).some((it) => it.asks === 'surplus' && it.isForBrigade);
  return days < BRIGADE_DAYS && isForBrigade ? 'brigade' : undefined;
}
