import { daysUntil, toStoreTime } from '@mobile/platform';
import dayjs from 'dayjs';
import { questionsOf } from '../motives/motives';
import type { TypedRequest } from './typed-request';

/** With fewer days left, the validity brigade takes care of the product. */
const BRIGADE_DAYS = 35;

/** Why a product's expiry date allows no other price; `undefined` when it does. */
export function findExpiryProblem(
  { productValidity, motive }: Pick<TypedRequest, 'productValidity' | 'motive'>,
  today: Date,
): 'expired' | 'brigade' | undefined {
  if (!productValidity) return undefined;
  const expiryDay = dayjs(productValidity).format('YYYY-MM-DD');
  const days = daysUntil(expiryDay, toStoreTime(today).toISOString());
  if (days <= 0) return 'expired'; // from the expiry day on
  // The question about the surplus also asks for the expiry date.
  const refusesNearExpiry = questionsOf(motive).some(
    (question) => question.asks === 'surplus stock' && question.refusesNearExpiry,
  );
  return days < BRIGADE_DAYS && refusesNearExpiry ? 'brigade' : undefined;
}
