import { StorageClient } from '@mobile/older-clients';
import { sleep } from '@mobile/ondra-br-common-components';
import { dbDaily } from '../../clients/databases';
import type { Photo } from '../../components/ActivityPhoto';
import { type Answer, type Daily, isStoredPhoto } from '../../daily';
import type { answerDraft, Pictures } from '../../sync/answer-draft';

/** What the user gives as an answer. */
export interface AnswerForm {
  answer?: Answer;
  photos: Photo[];
  observation?: string;
}

export interface OpenedAnswer {
  form: AnswerForm;
  /** Those of its photos that the service doesn't have. */
  pictures: Pictures;
  /** Names of the photos that were saved with it. */
  savedPhotos: string[];
  /** When it was saved. */
  savedAt?: string;
}

/** Nobody waits longer for a picture before answering. */
const LONGEST_WAIT = 5000;

export const pictureAddress = (picture: string): string => `data:image/png;base64,${picture}`;

async function photosOf(images: string[], pictures: Pictures): Promise<Photo[]> {
  const photos = images.map(async (name): Promise<Photo[]> => {
    if (pictures[name]) return [{ name, url: pictureAddress(pictures[name]) }];
    if (!isStoredPhoto(name)) return [];
    const url = await Promise.race([StorageClient.getFileURL(name), sleep(LONGEST_WAIT)]);
    return [{ name, url: url || undefined }];
  });
  return (await Promise.all(photos)).flat();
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
  const savedPhotos = saved?.images ?? [];
  const left = await draft.find(saved?.updatedAt);
  const pictures = { ...files, ...left?.pictures };
  const { answer, observation, images } = left?.draft ?? {
    ...saved,
    answer: saved?.answers?.[0],
    images: savedPhotos,
  };
  const photos = await photosOf(images, pictures);
  return {
    form: { answer, observation, photos },
    pictures,
    savedPhotos,
    savedAt: saved?.updatedAt,
  };
}
