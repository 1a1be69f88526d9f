import { toPlainText } from './markup';
import type { ITicketEvent } from './ticket-records';

const getTime = ({ date }: ITicketEvent) => Date.parse(date ?? '') || 0;

/** In milliseconds; 0 without events. */
export const getNewestTime = (events: ITicketEvent[]): number =>
  Math.max(0, ...events.map(getTime));

const collapseSpaces = (text: string) => text.replace(/\s+/g, ' ').trim();

/** What is noted of a comment before it is sent, to find it in the ticket's history later. */
export interface SentComment {
  text: string;
  /** The time of the newest event before it. */
  after: number;
}

/**
 * Whether a ticket's history has the comment. Its text must stand in an event after `after`: the user may have written
 * the same earlier.
 */
export function hasComment(events: ITicketEvent[], { text: comment, after }: SentComment): boolean {
  // The service takes what stands in angle brackets, such as "<E20>", for markup, and may leave it out.
  const wordings = [comment, toPlainText(comment)].map(collapseSpaces);
  return events.some((event) => {
    const text = event.context?.additionalInfo;
    return text && getTime(event) > after && wordings.includes(collapseSpaces(toPlainText(text)));
  });
}
