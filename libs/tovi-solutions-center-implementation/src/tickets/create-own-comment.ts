import { clock } from '@mobile/platform';
import { validateTypeComment } from './shown-events';
import type { ITicketEvent } from './ticket-records';

/** The user's new comment as an event of the history, in the form in which the service will send it. */
export function createOwnComment(text: string, displayName?: string): ITicketEvent {
  const markup = document.createElement('p');
  markup.textContent = text;
  return {
    type: validateTypeComment('comment'),
    date: clock.now().toISOString(),
    user: { displayName },
    context: { additionalInfo: markup.innerHTML },
  };
}
