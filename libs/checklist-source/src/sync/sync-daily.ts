import type { HttpError } from '@mobile/platform';
import { type Daily, isStoredPhoto, type Resolution } from '../daily';
import { isUnknownThere } from './fetch-daily';
import { mergeDaily } from './merge-daily';

interface SyncSteps {
  /** Brings a photo of the device to the service; gives the name it has there, if there still is a photo. */
  photo(resolution: Resolution, image: string): Promise<string | undefined>;
  /** The service's copy as it is now. */
  read(): Promise<Daily>;
  /** Whether the service has taken the whole checklist. */
  put(merged: Daily): Promise<boolean>;
  /** Marks it as sent; false when the device has a newer answer by now. */
  store(merged: Daily): Promise<boolean>;
}

async function withStoredPhotos(doc: Daily, photo: SyncSteps['photo']): Promise<Daily> {
  const resolutions: Resolution[] = [];
  for (const resolution of doc.resolutions ?? []) {
    const images: string[] = [];
    for (const image of resolution.images ?? []) {
      const name = isStoredPhoto(image) ? image : await photo(resolution, image);
      if (name) images.push(name);
    }
    resolutions.push({ ...resolution, images });
  }
  return { ...doc, resolutions };
}

/**
 * Sends one checklist's answers. Whatever fails, it stays on the device as it was, to be sent the next time: also one
 * that the service refuses, or doesn't know.
 */
export async function syncDaily(
  doc: Daily,
  { photo, read, put, store }: SyncSteps,
): Promise<'sent' | 'kept' | 'refused' | 'unknown'> {
  try {
    const mine = await withStoredPhotos(doc, photo);
    const merged = mergeDaily(mine, await read());
    // The line has just brought the service's copy: it is hardly to blame.
    if (!(await put(merged))) return 'refused';
    return (await store(merged)) ? 'sent' : 'kept';
  } catch (error) {
    const { message, response } = error as HttpError;
    console.error(message, response?.data);
    if (isUnknownThere(error)) return 'unknown';
    return response ? 'refused' : 'kept';
  }
}
