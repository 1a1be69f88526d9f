import { UserClient } from '@mobile/ondra-br-common-components';
import { clock } from '@mobile/platform';
import { dbDrafts } from '../clients/databases';
import type { AnswerDraft } from '../daily';

/** Pictures as Base64 text, by the names that photos have on the device. */
export type Pictures = Record<string, string>;

/** Drafts of other days are about checklists that nobody can open any more. */
async function dropOld(): Promise<void> {
  const last_updated = { $lt: clock.todayDateString() };
  const { docs } = await dbDrafts.find({ selector: { last_updated } });
  for (const { _id } of docs) dbDrafts.remove(_id);
}

/**
 * The answer to one activity while it is given: on the device with each change, until its page is left. The phone goes
 * from hand to hand, and only who gives the answer finds it again.
 */
export function answerDraft(checklistId: string, activityId: string) {
  const _id = `${checklistId}/${activityId}/${UserClient.current().login}`;
  /** Photos whose pictures are there already: each weighs more than a day's typing. */
  let kept = new Set<string>();
  return {
    /**
     * What an app that ended has left, unless the answer was saved since.
     *
     * @param replaces when the answer was saved that there is now
     */
    async find(replaces?: string): Promise<{ draft: AnswerDraft; pictures: Pictures } | undefined> {
      try {
        await dropOld();
        const found = await dbDrafts.getWithFiles(_id, ({ images }) => images);
        const { document: draft, files: pictures } = found;
        if (draft.replaces !== replaces) return undefined;
        kept = new Set(Object.keys(pictures));
        return { draft, pictures };
      } catch {
        return undefined;
      }
    },

    /** Never fails: a device without room must not get in the way of who answers. */
    async keep(draft: Omit<AnswerDraft, '_id'>, pictures: Pictures): Promise<void> {
      const { images } = draft;
      const files: Pictures = {};
      for (const name of images) {
        if (pictures[name] && !kept.has(name)) files[name] = pictures[name];
      }
      try {
        await dbDrafts.change(_id, () => ({ ...draft, _id, sync: false }), files);
        kept = new Set(images.filter((name) => pictures[name]));
      } catch (error) {
        console.error('The answer finds no room on this device:', (error as Error).message);
      }
    },

    drop: (): void => dbDrafts.remove(_id),
  };
}
