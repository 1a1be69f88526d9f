import type { ITicketEvent } from './ticket-records';

const timeOf = ({ date }: ITicketEvent) => Date.parse(date ?? '') || 0;

/** The time of the newest event, in milliseconds. */
export const newestOf = (events: ITicketEvent[]): number => Math.max(0, ...events.map(timeOf));

const sameSpaces = (text: string) => text.replace(/\s+/g, ' ').trim();

/**
 * Whether a ticket's history has a comment that was sent. Its text must stand in an event after `sentAfter`, the time
 * of the newest event before the comment was sent: the user may have written the same earlier. `plain` takes the markup
 * out.
 */
export function holdsComment(
  events: ITicketEvent[],
  comment: string,
  sentAfter: number,
  plain: (html?: string) => string,
): boolean {
  // The service takes "<E20>" for markup. It may be gone when the comment is read again.
  const wordings = [comment, plain(comment)].map(sameSpaces);
  return events.some((event) => {
    const text = event.context?.additionalInfo;
    return text && timeOf(event) > sentAfter && wordings.includes(sameSpaces(plain(text)));
  });
}
