import type { HttpError } from '@mobile/platform';
import { type Daily, isUploadedPhoto, type Resolution } from '../daily';
import { isNotFound } from './fetch-daily';
import { mergeDaily } from './merge-daily';

/** The steps of sending one checklist, in their order. */
interface SyncSteps {
  /** Gives the photo's name at the service; undefined if the device has lost the photo. */
  uploadPhoto(answer: Resolution, image: string): Promise<string | undefined>;
  /** The service's copy, which may have answers of colleagues. */
  fetchLatest(): Promise<Daily>;
  /** Sends the answers of all. Gives whether the service has confirmed them. */
  upload(merged: Daily): Promise<boolean>;
  /** Marks the device's copy. Gives false when the user has saved another answer meanwhile. */
  markAsSent(merged: Daily): Promise<boolean>;
}

async function withUploadedPhotos(
  doc: Daily,
  uploadPhoto: SyncSteps['uploadPhoto'],
): Promise<Daily> {
  const answers: Resolution[] = [];
  for (const answer of doc.resolutions ?? []) {
    const images: string[] = [];
    for (const image of answer.images ?? []) {
      const name = isUploadedPhoto(image) ? image : await uploadPhoto(answer, image);
      if (name) images.push(name);
    }
    answers.push({ ...answer, images });
  }
  return { ...doc, resolutions: answers };
}

/**
 * Sends the answers to one checklist. If anything fails, they stay on the device, and are sent the next time. Gives
 * 'pending' when the connection failed or there is a newer answer, and 'not found' when the service doesn't know the
 * checklist.
 */
export async function syncDaily(
  doc: Daily,
  { uploadPhoto, fetchLatest, upload, markAsSent }: SyncSteps,
): Promise<'sent' | 'pending' | 'refused' | 'not found'> {
  try {
    // Photos take long, so they go first: what colleagues send between `fetchLatest` and `upload` is overwritten.
    const mine = await withUploadedPhotos(doc, uploadPhoto);
    const merged = mergeDaily(mine, await fetchLatest());
    // `upload` doesn't tell a refusal from a lost connection. The service's copy has just arrived, so it counts as a
    // refusal.
    if (!(await upload(merged))) return 'refused';
    return (await markAsSent(merged)) ? 'sent' : 'pending';
  } catch (error) {
    const { message, response } = error as HttpError;
    console.error(message, response?.data);
    if (isNotFound(error)) return 'not found';
    return response ? 'refused' : 'pending';
  }
}
