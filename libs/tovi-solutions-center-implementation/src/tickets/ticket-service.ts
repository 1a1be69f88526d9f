import { unwrap } from '@mobile/feature-kit';
import {
  defineClient,
  type IHttpResult,
  path,
  type ReadPermit,
  type WritePermit,
} from '@mobile/platform';
import secrets from '@mobile/secrets';
import { parseTicket, parseTickets } from './parse-ticket';
import type { ITicketDetail, ITicketSummary } from './ticket-records';

/** The group's ticket system, "ZDL". */
const service = defineClient({
  baseUrl: `${secrets.BR_ZDL_API_API}/api`,
  auth: 'bearer',
  via: 'versionless', // as `shared`, but without the app's version, as the service wants it
});

const twoDigits = (value: number) => String(value).padStart(2, '0');

/** "05/03/2026". The day that was picked stays the same in every time zone. */
const formatDay = (day?: Date) =>
  day ? `${twoDigits(day.getDate())}/${twoDigits(day.getMonth() + 1)}/${day.getFullYear()}` : '';

/** The service wraps its JSON in a member `data`. */
const unwrapData = (answer: IHttpResult): unknown => unwrap(answer)?.data;

/** All tickets of the user. */
export async function getZDL(this: ReadPermit): Promise<ITicketSummary[]> {
  return parseTickets(unwrapData(await service.get(this, '/user')));
}

/** The user's tickets from a period, given by its first and last day. */
export async function getZDLDates(this: ReadPermit, [from, to]: Date[]): Promise<ITicketSummary[]> {
  // A query record would have the slashes encoded, which this service doesn't expect.
  const query = `dateFrom=${formatDay(from)}&dateTo=${formatDay(to)}`;
  return parseTickets(unwrapData(await service.get(this, `/user?${query}`)));
}

export async function getZDLTicketNumber(
  this: ReadPermit,
  ticketNumber: number,
): Promise<ITicketDetail> {
  return parseTicket(unwrapData(await service.get(this, path`/ticket/${ticketNumber}`)));
}

export async function sendComment(
  this: WritePermit,
  comment: string,
  ticketNumber: number,
): Promise<void> {
  const sent = { body: { comment }, isOnceOnly: true };
  unwrap(await service.patch(this, path`/ticket/${ticketNumber}`, sent));
}

export async function getDownload(
  this: ReadPermit,
  ticketNumber: number,
  fileName: string,
): Promise<Blob> {
  const query = { fileName };
  return unwrap(
    await service.get(this, path`/ticket/${ticketNumber}/download`, { query, isBinary: true }),
  );
}
