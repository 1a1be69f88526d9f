import type { HttpError } from '@mobile/platform';
import { type Daily, isStoredPhoto, type Resolution } from '../daily';
import { isUnknownThere } from './fetch-daily';
import { mergeDaily } from './merge-daily';

/** The steps of sending one checklist, in their order. */
interface SyncSteps {
  /** Sends a photo, and gives its name at the service; undefined if the device has lost the photo. */
  photo(resolution: Resolution, image: string): Promise<string | undefined>;
  /** Loads the service's copy, which may have answers of colleagues. */
  read(): Promise<Daily>;
  /** Sends the checklist with the answers of all. Gives whether the service has taken it. */
  put(merged: Daily): Promise<boolean>;
  /** Marks the checklist as sent on the device. Gives false when the user has saved another answer meanwhile. */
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
 * Sends the answers to one checklist. If anything fails, the checklist stays on the device as it was, and is sent the
 * next time. Gives 'sent'; 'kept' when the line failed or there is a newer answer; 'refused' by the service; or
 * 'unknown' to it.
 */
export async function syncDaily(
  doc: Daily,
  { photo, read, put, store }: SyncSteps,
): Promise<'sent' | 'kept' | 'refused' | 'unknown'> {
  try {
    const mine = await withStoredPhotos(doc, photo);
    const merged = mergeDaily(mine, await read());
    // `put` doesn't tell a refusal from a dead line. As the line has just brought the service's copy, it counts as a
    // refusal.
    if (!(await put(merged))) return 'refused';
    return (await store(merged)) ? 'sent' : 'kept';
  } catch (error) {
    const { message, response } = error as HttpError;
    console.error(message, response?.data);
    if (isUnknownThere(error)) return 'unknown';
    return response ? 'refused' : 'kept';
  }
}
