import { isRecord } from '@mobile/platform';
import { shownEvents } from './shown-events';
import { getValStatus } from './statuses';
import type { ITicketDetail, ITicketDocument, ITicketSummary } from './ticket-records';

const records = <Item>(list: Item[] | undefined): Item[] =>
  Array.isArray(list) ? list.filter(isRecord) : [];

function readSummary(document: ITicketDocument): ITicketSummary {
  const { status, petition, ticketNumber, createdAt } = document;
  return {
    status: status ? getValStatus(String(status)) : undefined,
    title: petition?.petitionName,
    ticketNumber,
    createdAt,
  };
}

/** One entry that is none costs the user only that one. Raises where there is no list at all. */
export function readTickets(data: unknown): ITicketSummary[] {
  if (!Array.isArray(data)) throw new Error('The service sent no list of tickets');
  return records(data as ITicketDocument[]).map(readSummary);
}

function subStatusName(subStatus: unknown): string | undefined {
  const names = isRecord(subStatus) ? subStatus.name : undefined;
  return Array.isArray(names) ? names[2]?.value : undefined;
}

/** Raises for a ticket without a number: it is one that the service doesn't know. */
export function readTicket(data: unknown): ITicketDetail {
  const document: ITicketDocument = isRecord(data) ? data : {};
  const { ticketNumber, userAffected, informedBy, locationDetail } = document;
  if (!ticketNumber) throw new Error('The service sent no ticket');
  return {
    ...readSummary(document),
    ticketNumber,
    subStatus: subStatusName(document.subStatus),
    description: document.description,
    country: document.country,
    userAffectedName: userAffected?.displayName,
    informedByName: informedBy?.displayName,
    informedByAd: userAffected?.userAd,
    informedByPhone: userAffected?.phone,
    locationName: document.location,
    businessUnit: locationDetail?.businessUnit,
    email: userAffected?.email,
    attachment: records(document.attachment),
    event: shownEvents(records(document.event)),
    fields: records(document.dataCustomFields),
  };
}
