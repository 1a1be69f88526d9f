import { writeOnce } from '@mobile/feature-kit';
import { StorageClient } from '@mobile/older-clients';
import DailyClient, { type NewPhoto } from '../clients/daily-client';
import type { Daily } from '../daily';

/**
 * Gives whether the service has taken the answers. The checklist's state isn't sent along: a colleague may have
 * finished it since it was read.
 */
export const sendAnswers = ({ state, ...answers }: Daily): Promise<boolean> =>
  writeOnce(
    { because: 'Each try first merges the answers with those that the service has' },
    (writeTo) => writeTo(DailyClient).update(answers._id, answers),
  );

/** Gives the photo's name at the service. */
export const sendPhoto = (checklistId: string, photo: NewPhoto): Promise<{ name: string }> =>
  writeOnce({ because: 'Each try stores a new file, and one too many does no harm' }, (writeTo) =>
    writeTo(DailyClient).uploadResolutionPhoto(checklistId, photo),
  );

/** Throws when it fails. */
export const deletePhoto = (name: string): Promise<unknown> =>
  writeOnce({ because: 'No answer of the checklist names the photo any more' }, (writeTo) =>
    writeTo(StorageClient).delete(name),
  );
