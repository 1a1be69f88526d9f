import { bearer, rowsWithTypes, sendRequest } from '@mobile/platform';
import secrets from '@mobile/secrets';

export type Family =
  'totalizer' | 'nf-trans' | 'ocup-cd' | 'ots-pending' | 'vehicle-scheduling' | 'volume-pending';

/** Nothing goes back to the service, and `figure` reads texts, too: names and codes that came as numbers become texts. */
const readRows = rowsWithTypes<{ createdAt?: string }>({ createdAt: 'asSent' });

/** Seconds after which whoever waits can ask again. The answer still counts: the service adds up whole centres. */
export const PATIENCE = 60;

/** The rows of one indicator. Takes as long as the service needs, or until nobody waits for it; a failure raises. */
export async function askCentre<Row>(
  family: Family,
  query: Record<string, string | undefined>,
  signal: AbortSignal,
): Promise<Row[]> {
  const url = secrets.BR_OPERATION_CD_SAP_API_URL + family;
  const { data } = await sendRequest({ method: 'get', url, query, headers: bearer(), signal });
  const rows = readRows(data);
  if (!rows) throw new Error('The service sent no list');
  return rows as Row[];
}
