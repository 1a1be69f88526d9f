import { toPlainText } from './markup';
import type { ITicketEvent } from './ticket-records';

const getTime = ({ date }: ITicketEvent) => Date.parse(date ?? '') || 0;

/** In milliseconds; 0 without events. */
export const getNewestTime = (events: ITicketEvent[]): number =>
  Math.max(0, ...events.map(getTime));

const collapseSpaces = (text: string) => text.replace(/\s+/g, ' ').trim();

/**
 * Whether a ticket's history has a comment that was sent. Its text must stand in an event after `sentAfter`, the time
 * of the newest event before the comment was sent: the user may have written the same earlier.
 */
export function hasComment(events: ITicketEvent[], comment: string, sentAfter: number): boolean {
  // The service takes what stands in angle brackets, such as "<E20>", for markup, and may leave it out.
  const wordings = [comment, toPlainText(comment)].map(collapseSpaces);
  return events.some((event) => {
    const text = event.context?.additionalInfo;
    return (
      text && getTime(event) > sentAfter && wordings.includes(collapseSpaces(toPlainText(text)))
    );
  });
}
