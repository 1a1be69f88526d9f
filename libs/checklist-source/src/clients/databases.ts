import { clock, DAY, isNativePhone } from '@mobile/platform';
import { type AnswerDraft, type Daily, isStoredPhoto, picturesOf } from '../daily';
import { LocalDbClient } from './local-db-client';

/** Whole checklists, with the answers that wait to be sent. */
export const dbDaily = new LocalDbClient<Daily>({ db_name: 'cd_daily', filesOf: picturesOf });

/** What the lists show of them, for when there is no line. */
export const dbSumary = new LocalDbClient<Daily>({ db_name: 'cd_sumary' });

/** Answers that are being given, for an app that ends before they are saved. */
export const dbDrafts = new LocalDbClient<AnswerDraft>({
  db_name: 'cd_drafts',
  filesOf: ({ images }) => images.filter((image) => !isStoredPhoto(image)),
});

// A phone that runs out of room clears what nobody has asked it to keep.
if (isNativePhone()) navigator.storage?.persist?.().catch(console.error);

/** What the service refuses stays on the device for good: with its photos it would fill the memory. */
const HELD_FOR = 3 * DAY;

/** For Android, whose web view deletes them all the same. */
export async function holdUnsent(): Promise<void> {
  const since = new Date(clock.now().getTime() - HELD_FOR).toISOString();
  for (const database of [dbDaily, dbDrafts]) {
    await database.holdUnsent(since).catch(console.error);
  }
}
