import { isRecord, listOfRecords, parseNumber } from '@mobile/platform';
import { readEvent } from './read-event';
import { shownEvents } from './shown-events';
import { getValStatus } from './statuses';
import type { ITicketDetail, ITicketDocument, ITicketSummary } from './ticket-records';
import { record, text } from './values';

function readSummary({ status, petition, ticketNumber, createdAt }: ITicketDocument) {
  const ownStatus = text(status);
  return {
    status: ownStatus ? getValStatus(ownStatus) : undefined,
    title: text(record(petition).petitionName),
    ticketNumber: parseNumber(ticketNumber),
    createdAt: text(createdAt),
  };
}

/** Leaves out entries that are no tickets. Raises if there is no list at all. */
export function readTickets(data: unknown): ITicketSummary[] {
  const documents = listOfRecords(data);
  if (!documents) throw new Error('The service sent no list of tickets');
  return documents.map(readSummary);
}

/** The service sends the name in three languages, Portuguese last. */
function subStatusName(subStatus: unknown): string | undefined {
  const { name } = record(subStatus);
  return Array.isArray(name) ? text(record(name[2]).value) : undefined;
}

/** Raises for an answer without a ticket number: the service doesn't know such a ticket. */
export function readTicket(data: unknown): ITicketDetail {
  const document: ITicketDocument = isRecord(data) ? data : {};
  const { ticketNumber, ...summary } = readSummary(document);
  if (!ticketNumber) throw new Error('The service sent no ticket');
  const affected = record(document.userAffected);
  const records = (list: unknown) => listOfRecords(list) ?? [];
  return {
    ...summary,
    ticketNumber,
    subStatus: subStatusName(document.subStatus),
    description: text(document.description),
    country: text(document.country),
    userAffectedName: text(affected.displayName),
    informedByName: text(record(document.informedBy).displayName),
    informedByAd: text(affected.userAd),
    informedByPhone: text(affected.phone),
    locationName: text(document.location),
    businessUnit: text(record(document.locationDetail).businessUnit),
    email: text(affected.email),
    attachment: records(document.attachment).map(({ filename, filepath }) => ({
      filename: text(filename),
      filepath: text(filepath),
    })),
    event: shownEvents(records(document.event).map(readEvent)),
    fields: records(document.dataCustomFields).map(({ label, value }) => ({
      label: text(label),
      value: text(value),
    })),
  };
}
