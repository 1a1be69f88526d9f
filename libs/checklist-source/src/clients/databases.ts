import { clock, DAY_MS, isNativePhone } from '@mobile/platform';
import { type AnswerDraft, type Daily, getLocalPhotos, isUploadedPhoto } from '../daily';
import { LocalDbClient } from './local-db-client';

/** Whole checklists, with the answers that wait to be sent. Photos are stored beside them, as files. */
export const dbDaily = new LocalDbClient<Daily>({ db_name: 'cd_daily', filesOf: getLocalPhotos });

/** Checklists without activities and answers, for the lists while the phone is offline. */
export const dbSumary = new LocalDbClient<Daily>({ db_name: 'cd_sumary' });

/** Answers that are being given. If the app ends before they are saved, it finds them here at its next start. */
export const dbDrafts = new LocalDbClient<AnswerDraft>({
  db_name: 'cd_drafts',
  filesOf: ({ images }) => images.filter((image) => !isUploadedPhoto(image)),
});

// Asks the phone to keep these databases, or it may clear them when it runs out of room.
if (isNativePhone()) navigator.storage?.persist?.().catch(console.error);

/** Older answers stay on the device, but not in memory: the service may refuse them for ever. */
const MEMORY_TTL_MS = 3 * DAY_MS;

/**
 * Holds in memory what earlier starts of the app have left to be sent: Android may delete the databases, even while the
 * app runs.
 */
export async function holdUnsent(): Promise<void> {
  const since = new Date(clock.now().getTime() - MEMORY_TTL_MS).toISOString();
  for (const database of [dbDaily, dbDrafts]) {
    await database.holdUnsent(since).catch(console.error);
  }
}
