import type { ITicketSummary } from './ticket-records';

/** A status that no ticket has is missing. */
export function countByStatus(tickets: ITicketSummary[]): Map<string | undefined, number> {
  const counts = new Map<string | undefined, number>();
  for (const { status } of tickets) counts.set(status, (counts.get(status) ?? 0) + 1);
  return counts;
}
