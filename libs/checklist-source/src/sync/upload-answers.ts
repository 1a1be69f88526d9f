import type { SharedState } from '@mobile/feature-kit';
import { dbDaily } from '../clients/databases';
import { isStorageFull } from '../clients/local-db-client';
import type { Checklists } from '../contexts/create-checklists';
import type { Daily, Resolution } from '../daily';
import { showSnack } from '../show-snack';
import { fetchDaily } from './fetch-daily';
import { isOfToday } from './load-checklist';
import { refusedChecklists } from './refused-checklists';
import { deletePhoto, sendAnswers, sendPhoto } from './send';
import { syncDaily } from './sync-daily';

/**
 * Names of photos that the service has, by the checklist's id and then by answer and photo. If the connection breaks,
 * they needn't be sent again.
 */
const uploadedPhotos = new Map<string, Map<string, string>>();

async function uploadPhoto({ _id, store }: Daily, { id }: Resolution, image: string) {
  const names = uploadedPhotos.get(_id) ?? new Map<string, string>();
  uploadedPhotos.set(_id, names);
  const key = `${id} ${image}`;
  const known = names.get(key);
  if (known) return known;
  const file = await dbDaily.readFile(image);
  if (!file) return undefined; // the device has lost it, and the answer is sent without it
  const photo = { file, extension: 'png', filepath: `checklist/${store}` } as const;
  const name = (await sendPhoto(_id, { id, photo }))?.name;
  // An answer sent without the photo's name would lose the photo on this device, too.
  if (!name) throw new Error('The service gave the photo no name');
  names.set(key, name);
  return name;
}

const logFailure = (error: unknown) => console.error((error as Error).message);

const getPhotos = ({ resolutions = [] }: Daily) => resolutions.flatMap(({ images = [] }) => images);

/**
 * Merges a checklist's answers into the service's newest copy, and sends that. Gives whether nothing is left to send.
 */
async function uploadChecklist(
  _id: string,
  { setPhotosToDelete, handleAnalytics }: Checklists,
): Promise<boolean> {
  const doc = await dbDaily.get(_id);
  const { type, _rev } = doc;
  const outcome = await syncDaily(doc, {
    uploadPhoto: (resolution, image) => uploadPhoto(doc, resolution, image),
    fetchLatest: () => fetchDaily(_id),
    async upload(merged) {
      if (!(await sendAnswers(merged))) return false;
      handleAnalytics(`CHECKLIST_${type}_ACTIVITY_COMPLET`);
      return true;
    },
    async markAsSent(merged) {
      // With another `_rev`, the device has an answer that was saved meanwhile and is still to be sent.
      const mark = (stored?: Daily) =>
        stored?._rev === _rev ? { ...merged, sync: true } : undefined;
      const isMarked = await dbDaily.change(_id, mark).catch((error) => {
        if (!isStorageFull(error)) throw error;
        // The service has all of it now. If the copy stayed, it would be sent again and again, and could never be
        // finished.
        return dbDaily.removeVersion(doc);
      });
      if (!isMarked) return false;
      // A photo that was removed here may still belong to a colleague's newer answer.
      const usedPhotos = getPhotos(merged);
      setPhotosToDelete((names) => names.filter((name) => !usedPhotos.includes(name)));
      return true;
    },
  });
  // These are tried again less and less often, but not a refused one of today: somebody waits for it.
  const isUnknown = outcome === 'not found';
  if (isUnknown || (outcome === 'refused' && !isOfToday(doc))) {
    refusedChecklists.add(_id, { isUnknown });
  }
  if (outcome !== 'sent') return false;
  refusedChecklists.delete(_id);
  uploadedPhotos.delete(_id);
  return true;
}

async function deletePhotos({ photosToDelete, setPhotosToDelete }: Checklists): Promise<void> {
  for (const name of photosToDelete) {
    try {
      // Other names are of photos that were never sent.
      if (name.includes('checklist')) await deletePhoto(name);
      setPhotosToDelete((names) => names.filter((other) => other !== name));
    } catch (error) {
      logFailure(error);
    }
  }
}

/**
 * Once the phone is known to be online, sends all answers that wait there, of any store and day. Gives whether any were
 * sent.
 */
export async function uploadAnswers(
  state: SharedState<Checklists>,
  isConnected?: boolean,
): Promise<boolean> {
  let hasSent = false;
  if (!isConnected) return hasSent;
  try {
    const unsent = (await dbDaily.findUnsent()).filter(refusedChecklists.isRetryDue);
    // The user isn't told of each new try for a refused checklist.
    if (unsent.some((id) => !refusedChecklists.has(id))) {
      state.set({ isSynchronizing: true });
      showSnack('loading', 'Sincronizando...'); // goes by itself after some seconds
    }
    for (const id of unsent) {
      if (await uploadChecklist(id, state.get()).catch(logFailure)) hasSent = true;
    }
    // Until an answer is sent, the service's checklist may still show a photo that was removed from it. One that the
    // service doesn't have shows none, and may never be sent.
    const isWaiting = (await dbDaily.findUnsent()).some((id) => !refusedChecklists.isUnknown(id));
    if (!isWaiting) await deletePhotos(state.get());
  } catch (error) {
    logFailure(error);
  } finally {
    state.set({ isSynchronizing: false });
  }
  return hasSent;
}
