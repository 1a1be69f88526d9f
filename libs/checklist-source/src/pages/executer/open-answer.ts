import { dbDaily } from '../../clients/databases';
import { type Answer, type Daily, isStoredPhoto } from '../../daily';
import type { answerDraft, Pictures } from '../../sync/answer-draft';

/** What the user gives as an answer. */
export interface AnswerForm {
  answer?: Answer;
  /** Names of its photos. */
  images: string[];
  observation?: string;
}

export interface OpenedAnswer {
  form: AnswerForm;
  /** Those of its photos that the service doesn't have. */
  pictures: Pictures;
  /** Names of the photos that were saved with it. */
  savedImages: string[];
  /** When it was saved. */
  savedAt?: string;
  /** The user was changing it when the app ended. */
  isDraft: boolean;
}

/**
 * What was answered before, with what the user was changing when the app ended. The loaded checklist may be older than
 * the device's copy, and name photos that have been sent since.
 */
export async function openAnswer(
  loaded: Daily,
  activityId: string,
  draft: ReturnType<typeof answerDraft>,
): Promise<OpenedAnswer> {
  const find = ({ resolutions = [] }: Daily) => resolutions.find(({ id }) => id === activityId);
  const { document, files } = await dbDaily
    .getWithFiles(loaded._id, (daily) => find(daily)?.images ?? [])
    .catch(() => ({ document: loaded, files: {} }));
  const saved = find(document);
  const savedImages = saved?.images ?? [];
  const left = await draft.find(saved?.updatedAt);
  const pictures = { ...files, ...left?.pictures };
  const { answer, observation, images } = left?.draft ?? {
    ...saved,
    answer: saved?.answers?.[0],
    images: savedImages,
  };
  return {
    // A picture that the device has lost can't be shown or sent.
    form: { answer, observation, images: images.filter((it) => pictures[it] || isStoredPhoto(it)) },
    pictures,
    savedImages,
    savedAt: saved?.updatedAt,
    isDraft: left !== undefined,
  };
}
