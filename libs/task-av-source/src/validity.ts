import { clock, DAY_MS } from '@mobile/platform';
import type { IValidityAlert } from './validity-alert';

/** In its last days a product should be on offer in the ERP ("OF3"). */
const DAYS_ON_OFFER = 30;

type Dated = Pick<IValidityAlert, 'date_validity'>;

/** The expiry date without its time: "YYYY-MM-DD", or an empty text. */
export const getExpiryDay = ({ date_validity }: Dated): string =>
  date_validity?.split('T', 1)[0] ?? '';

/** Whether the product has to leave the shelf: from its last day on, by the store's calendar. */
export const isExpired = (task: Dated): boolean =>
  getExpiryDay(task) !== '' && getExpiryDay(task) <= clock.todayDateString();

/**
 * What to do about a product that may still be sold. The stores know the number of days as spans of 24 hours from now,
 * while `isExpired` goes by the calendar.
 */
export function getExpiryAdvice({ date_validity }: Dated): string {
  if (!date_validity) return 'Conferir se existe estoque para o item com validade indicada.';
  const days = Math.floor((Date.parse(date_validity) - clock.now().getTime()) / DAY_MS);
  return days > DAYS_ON_OFFER
    ? `Fique atento essa mercadoria vence em ${days} dias.`
    : 'Verificar se o item com a validade indicada já está no OF3.';
}
