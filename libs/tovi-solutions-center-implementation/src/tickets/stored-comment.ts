import type { ITicketEvent } from './ticket-records';

const newestOf = (events: ITicketEvent[]) =>
  Math.max(0, ...events.map(({ date }) => Date.parse(date ?? '') || 0));

const sameSpaces = (text: string) => text.replace(/\s+/g, ' ').trim();

/**
 * Whether a comment whose sending was never answered has arrived: its text stands in an event that is newer than all
 * that were known before.
 */
export function holdsComment(
  events: ITicketEvent[],
  comment: string,
  known: ITicketEvent[],
  plain: (html?: string) => string,
): boolean {
  const last = newestOf(known);
  return events.some(
    ({ date, context }) =>
      (Date.parse(date ?? '') || 0) > last &&
      sameSpaces(plain(context?.additionalInfo)) === sameSpaces(comment),
  );
}
