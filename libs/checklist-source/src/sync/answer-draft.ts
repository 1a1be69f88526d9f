import { UserClient } from '@mobile/ondra-br-common-components';
import { clock } from '@mobile/platform';
import { dbDrafts } from '../clients/databases';
import type { AnswerDraft } from '../daily';

/** Pictures in Base64, by the photos' names on the device. */
export type PhotoFiles = Record<string, string>;

/** Nobody can open the checklists of earlier days any more. The database notes `last_updated` at each write. */
async function removeOldDrafts(): Promise<void> {
  const last_updated = { $lt: clock.todayDateString() };
  const { docs } = await dbDrafts.find({ selector: { last_updated } });
  for (const { _id } of docs) dbDrafts.remove(_id);
}

/**
 * Keeps on the device what the user is writing about one activity, until they leave its page. If the app ends, they
 * alone find it again: the phone goes from hand to hand.
 */
export function createAnswerDraft(checklistId: string, activityId: string) {
  const _id = `${checklistId}/${activityId}/${UserClient.current().login}`;
  /** Names of photos that were written already: they are large, so each is written only once. */
  let storedPhotos = new Set<string>();
  return {
    /**
     * The draft left from an earlier start of the app, unless the activity was answered since.
     * @param savedAt when the activity's present answer was saved
     */
    async find(
      savedAt?: string,
    ): Promise<{ draft: AnswerDraft; photoFiles: PhotoFiles } | undefined> {
      try {
        await removeOldDrafts();
        const found = await dbDrafts.getWithFiles(_id, ({ images }) => images);
        const { document: draft, files: photoFiles } = found;
        // Another answer than the draft began with isn't always newer: a colleague's may have reached this phone late.
        const { replaces: firstSavedAt, last_updated } = draft;
        const isOutOfDate = savedAt && last_updated && savedAt > last_updated;
        if (firstSavedAt !== savedAt && isOutOfDate) return undefined;
        storedPhotos = new Set(Object.keys(photoFiles));
        return { draft, photoFiles };
      } catch {
        return undefined;
      }
    },

    /** Never fails: the user goes on answering even if the device has no room. */
    async store(draft: Omit<AnswerDraft, '_id'>, photoFiles: PhotoFiles): Promise<void> {
      const { images } = draft;
      const files: PhotoFiles = {};
      for (const name of images) {
        if (photoFiles[name] && !storedPhotos.has(name)) files[name] = photoFiles[name];
      }
      try {
        // `sync: false`, the mark of what is unsent, has it held in memory, too: Android may delete databases.
        await dbDrafts.change(_id, () => ({ ...draft, _id, sync: false }), files);
        storedPhotos = new Set(images.filter((name) => photoFiles[name]));
      } catch (error) {
        console.error('The answer finds no room on this device:', (error as Error).message);
      }
    },

    remove: (): void => dbDrafts.remove(_id),
  };
}
