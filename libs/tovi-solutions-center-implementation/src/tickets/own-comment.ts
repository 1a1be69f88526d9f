import { clock } from '@mobile/platform';
import { validateTypeComment } from './shown-events';
import type { ITicketEvent } from './ticket-records';

/** What the user has just said, as the service will tell it. */
export function ownComment(text: string, displayName?: string): ITicketEvent {
  const markup = document.createElement('p');
  markup.textContent = text;
  return {
    type: validateTypeComment('comment'),
    date: clock.now().toISOString(),
    user: { displayName },
    context: { additionalInfo: markup.innerHTML },
  };
}
