import { answerOf } from '../../answers';
import { dbDaily } from '../../clients/databases';
import { type Answer, type Daily, isUploadedPhoto } from '../../daily';
import type { createAnswerDraft, PhotoFiles } from '../../sync/answer-draft';

/** What the user can fill in about one activity. */
export interface AnswerForm {
  answer?: Answer;
  /** Names of the photos. */
  images: string[];
  observation?: string;
}

/** The form as an activity's page finds it, with what is needed to save it. */
export interface LoadedAnswerForm {
  form: AnswerForm;
  /** Photos that only this device has. */
  photoFiles: PhotoFiles;
  /** Photos in the answer that was saved before. */
  savedImages: string[];
  /** When that answer was saved. */
  savedAt?: string;
  /** The user was writing this when the app ended. */
  isDraft: boolean;
}

/**
 * Fills the form with the saved answer or, if the app ended while the user was changing that, with the draft. The
 * device's copy of the checklist goes first: the loaded one may be older, and name photos that have been sent since.
 */
export async function loadAnswerForm(
  loaded: Daily,
  activityId: string,
  draft: ReturnType<typeof createAnswerDraft>,
): Promise<LoadedAnswerForm> {
  const resolutionIn = ({ resolutions = [] }: Daily) =>
    resolutions.find(({ id }) => id === activityId);
  const { document, files } = await dbDaily
    .getWithFiles(loaded._id, (daily) => resolutionIn(daily)?.images ?? [])
    .catch(() => ({ document: loaded, files: {} }));
  const saved = resolutionIn(document);
  const savedImages = saved?.images ?? [];
  const unsaved = await draft.find(saved?.updatedAt); // none if a newer answer has been saved
  const photoFiles = { ...files, ...unsaved?.photoFiles };
  const { answer, observation, images } = unsaved?.draft ?? {
    ...saved,
    answer: answerOf(saved),
    images: savedImages,
  };
  return {
    // A picture that the device has lost can't be shown or sent.
    form: {
      answer,
      observation,
      images: images.filter((it) => photoFiles[it] || isUploadedPhoto(it)),
    },
    photoFiles,
    savedImages,
    savedAt: saved?.updatedAt,
    isDraft: unsaved !== undefined,
  };
}
