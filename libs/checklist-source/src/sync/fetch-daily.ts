import { fetchOnce } from '@mobile/feature-kit';
import { HttpError } from '@mobile/platform';
import DailyClient from '../clients/daily-client';
import type { Daily } from '../daily';

const NOT_FOUND_STATUSES = [404, 410];

/** The service knows no such checklist. */
export const isNotFound = (error: unknown): boolean =>
  NOT_FOUND_STATUSES.includes((error as HttpError).response?.status ?? 0);

/**
 * Loads a checklist from the service. An empty answer counts as a refusal: written over the device's copy, it would
 * wipe the answers. The service wants `summary` also for a whole checklist.
 * @param type "CUSTOM" for users who may answer no others (`typeFilter`)
 */
export async function fetchDaily(_id: string, type: { type?: 'CUSTOM' } = {}): Promise<Daily> {
  const answer = await fetchOnce(
    { because: 'The checklist is read anew each time somebody opens or writes it' },
    (readFrom) => readFrom(DailyClient).findOne({ filters: { _id, summary: true, ...type } }),
  );
  if (answer?._id === _id) return answer;
  const refusal = { status: 404, headers: {}, data: answer };
  throw new HttpError('The service has no such checklist', refusal);
}
