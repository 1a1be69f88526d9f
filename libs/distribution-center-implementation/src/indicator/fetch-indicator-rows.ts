import { bearerHeader, parseRows, sendByFetch } from '@mobile/platform';
import secrets from '@mobile/secrets';

/** The service's names for the indicators, also its paths. `totalizer` has one figure of each. */
export type Endpoint =
  'totalizer' | 'nf-trans' | 'ocup-cd' | 'ots-pending' | 'vehicle-scheduling' | 'volume-pending';

/**
 * Names and codes may come as numbers, so every member becomes a text; `parseFigure` reads the figures in these.
 * `createdAt` goes to `new Date`, which reads a number only as such.
 */
const parseIndicatorRows = parseRows<{ createdAt?: string }>({ createdAt: 'asSent' });

/** A later answer still counts: the service needs long. */
export const OFFER_RETRY_AFTER_SECONDS = 60;

/**
 * The rows of one indicator. `useFetch` refreshes them, so there is no client to see to that. Waits as long as the
 * service needs, or until `signal` ends it. Throws after a failure.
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
