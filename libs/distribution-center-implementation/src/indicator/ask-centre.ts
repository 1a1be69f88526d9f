import { bearer, sendRequest } from '@mobile/platform';
import secrets from '@mobile/secrets';

export type Family =
  'totalizer' | 'nf-trans' | 'ocup-cd' | 'ots-pending' | 'vehicle-scheduling' | 'volume-pending';

const isRecord = <Row>(row: Row | null) => typeof row === 'object' && row !== null;

/** The rows of one indicator. Takes as long as the service needs, which counts whole centres; a failure raises. */
export async function askCentre<Row>(
  family: Family,
  query: Record<string, string | undefined> = {},
): Promise<Row[]> {
  const url = secrets.BR_OPERATION_CD_SAP_API_URL + family;
  const { data } = await sendRequest({ method: 'get', url, query, headers: bearer() });
  if (!Array.isArray(data)) throw new Error('The service sent no list');
  return (data as Row[]).filter(isRecord);
}
