import { isRecord, listOfRecords, parseNumber } from '@mobile/platform';
import { parseEvent } from './parse-event';
import { parseRecord, parseText } from './parse-values';
import { getShownEvents } from './shown-events';
import { getValStatus as toAppStatus } from './statuses';
import type { ITicketDetail, ITicketDocument, ITicketSummary } from './ticket-records';

function parseSummary({ status, petition, ticketNumber, createdAt }: ITicketDocument) {
  const statusText = parseText(status);
  return {
    status: statusText ? toAppStatus(statusText) : undefined,
    title: parseText(parseRecord(petition).petitionName),
    ticketNumber: parseNumber(ticketNumber),
    createdAt: parseText(createdAt),
  };
}

/** Leaves out entries that are no tickets. Raises if there is no list at all. */
export function parseTickets(data: unknown): ITicketSummary[] {
  const documents = listOfRecords(data);
  if (!documents) throw new Error('The service sent no list of tickets');
  return documents.map(parseSummary);
}

/** The service sends the name in three languages, Portuguese last. */
function parseSubStatus(subStatus: unknown): string | undefined {
  const { name } = parseRecord(subStatus);
  return Array.isArray(name) ? parseText(parseRecord(name[2]).value) : undefined;
}

/** Raises if the service doesn't know the ticket: its answer has no number then. */
export function parseTicket(data: unknown): ITicketDetail {
  const document: ITicketDocument = isRecord(data) ? data : {};
  const { ticketNumber, ...summary } = parseSummary(document);
  if (!ticketNumber) throw new Error('The service sent no ticket');
  const affected = parseRecord(document.userAffected);
  const records = (list: unknown) => listOfRecords(list) ?? [];
  return {
    ...summary,
    ticketNumber,
    subStatus: parseSubStatus(document.subStatus),
    description: parseText(document.description),
    country: parseText(document.country),
    userAffectedName: parseText(affected.displayName),
    informedByName: parseText(parseRecord(document.informedBy).displayName),
    // In spite of their names, these two are of the affected user.
    informedByAd: parseText(affected.userAd),
    informedByPhone: parseText(affected.phone),
    locationName: parseText(document.location),
    businessUnit: parseText(parseRecord(document.locationDetail).businessUnit),
    email: parseText(affected.email),
    attachment: records(document.attachment).map(({ filename, filepath }) => ({
      filename: parseText(filename),
      filepath: parseText(filepath),
    })),
    event: getShownEvents(records(document.event).map(parseEvent)),
    fields: records(document.dataCustomFields).map(({ label, value }) => ({
      label: parseText(label),
      value: parseText(value),
    })),
  };
}
