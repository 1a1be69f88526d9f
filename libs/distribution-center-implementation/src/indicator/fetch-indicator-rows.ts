import { bearerHeader, parseRows, sendByFetch } from '@mobile/platform';
import secrets from '@mobile/secrets';

/** The service's name for each indicator, which is also its path. */
export type Endpoint =
  'totalizer' | 'nf-trans' | 'ocup-cd' | 'ots-pending' | 'vehicle-scheduling' | 'volume-pending';

/**
 * Turns every member but `createdAt` into a text, since names and codes may come as numbers. `parseFigure` reads the
 * figures in these texts. `createdAt` goes to `new Date`, which reads a number only as such.
 */
const parseIndicatorRows = parseRows<{ createdAt?: string }>({ createdAt: 'asSent' });

/**
 * After so many seconds the user can try again. An answer that comes later still counts, since the service needs long.
 */
export const TIMEOUT_SECONDS = 60;

/**
 * The rows of one indicator. Only `useFetch` calls this, which refreshes them, so it needs no client to see to that. It
 * waits as long as the service needs, or until `signal` ends it. Raises for a failure.
 */
export async function fetchIndicatorRows<Row>(
  endpoint: Endpoint,
  query: Record<string, string | undefined>,
  signal: AbortSignal,
): Promise<Row[]> {
  const url = secrets.BR_OPERATION_CD_SAP_API_URL + endpoint;
  const { data } = await sendByFetch({
    method: 'get',
    url,
    query,
    headers: bearerHeader(),
    signal,
  });
  const rows = parseIndicatorRows(data);
  if (!rows) throw new Error('The service sent no list');
  return rows as Row[];
}
