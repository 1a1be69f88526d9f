import { clock } from '@mobile/platform';
import { validateTypeComment as getEventTitle } from './shown-events';
import type { ITicketEvent } from './ticket-records';

/** The user's new comment as an event of the shown history. */
export function createOwnComment(text: string, displayName?: string): ITicketEvent {
  const markup = document.createElement('p');
  markup.textContent = text;
  return {
    type: getEventTitle('comment'), // shown events have their title here
    date: clock.now().toISOString(),
    user: { displayName },
    context: { additionalInfo: markup.innerHTML }, // HTML, as the service's own events have it
  };
}
