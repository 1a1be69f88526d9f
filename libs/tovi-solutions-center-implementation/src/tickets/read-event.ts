import { parseNumber } from '@mobile/platform';
import type { ITicketEvent } from './ticket-records';
import { record, text } from './values';

/** Reads one event of a ticket's history. Forms and mail programs write these down: any member may be missing. */
export function readEvent(event: Record<string, unknown>): ITicketEvent {
  const user = record(event.user);
  const context = record(event.context);
  const changes = record(context.changes);
  return {
    type: text(event.type),
    date: text(event.date),
    isResolversOnly: event.isResolversOnly === true,
    user: { userAd: text(user.userAd), displayName: text(user.displayName) },
    context: {
      resolutionTime: parseNumber(context.resolutionTime),
      specialist: { displayName: text(record(context.specialist).displayName) },
      changes: { from: text(changes.from), to: text(changes.to) },
      additionalInfo: text(context.additionalInfo),
    },
  };
}
