import { bearer, sendRequest } from '@mobile/platform';
import secrets from '@mobile/secrets';

export type Family =
  'totalizer' | 'nf-trans' | 'ocup-cd' | 'ots-pending' | 'vehicle-scheduling' | 'volume-pending';

const isRecord = <Row>(row: Row | null) => typeof row === 'object' && row !== null;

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
  if (!Array.isArray(data)) throw new Error('The service sent no list');
  return (data as Row[]).filter(isRecord);
}
