import type { ITicketEvent } from './ticket-records';

const timeOf = ({ date }: ITicketEvent) => Date.parse(date ?? '') || 0;

/** The time of the newest event, in milliseconds. */
export const newestOf = (events: ITicketEvent[]): number => Math.max(0, ...events.map(timeOf));

const sameSpaces = (text: string) => text.replace(/\s+/g, ' ').trim();

/**
 * Whether a comment whose sending was never answered has arrived: its text stands in an event that is newer than all
 * that were known before.
 */
export function holdsComment(
  events: ITicketEvent[],
  comment: string,
  sentAfter: number,
  plain: (html?: string) => string,
): boolean {
  // What looks like markup to the service is no longer there when it is read again.
  const wordings = [comment, plain(comment)].map(sameSpaces);
  return events.some((event) => {
    const text = event.context?.additionalInfo;
    return text && timeOf(event) > sentAfter && wordings.includes(sameSpaces(plain(text)));
  });
}
