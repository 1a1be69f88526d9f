import { parseNumber } from '@mobile/platform';
import { parseRecord, parseText } from './parse-values';
import type { ITicketEvent } from './ticket-records';

/** Forms and mail programs write these events: any member may be missing. */
export function parseEvent(event: Record<string, unknown>): ITicketEvent {
  const user = parseRecord(event.user);
  const context = parseRecord(event.context);
  const changes = parseRecord(context.changes);
  return {
    type: parseText(event.type),
    date: parseText(event.date),
    isResolversOnly: event.isResolversOnly === true,
    user: { userAd: parseText(user.userAd), displayName: parseText(user.displayName) },
    context: {
      resolutionTime: parseNumber(context.resolutionTime),
      specialist: { displayName: parseText(parseRecord(context.specialist).displayName) },
      changes: { from: parseText(changes.from), to: parseText(changes.to) },
      additionalInfo: parseText(context.additionalInfo),
    },
  };
}
