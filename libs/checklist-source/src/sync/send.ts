import { write } from '@mobile/feature-kit';
import { StorageClient } from '@mobile/older-clients';
import DailyClient, { type NewPhoto } from '../clients/daily-client';
import type { Daily } from '../daily';

/**
 * Gives whether the service has taken the answers. The checklist's state isn't sent along: a colleague may have
 * finished it since it was read.
 */
export const sendAnswers = ({ state, ...answers }: Daily): Promise<boolean> =>
  write({
    hasConflict: {
      skippedBecause: 'The answers of colleagues were merged into the checklist a moment ago',
    },
    findSent: { skippedBecause: 'The answers stay on the device until the service confirms them' },
    send: (writeTo) => writeTo(DailyClient).update(answers._id, answers),
  });

/** Gives the photo's name at the service. */
export const sendPhoto = (checklistId: string, photo: NewPhoto): Promise<{ name: string }> =>
  write({
    hasConflict: { skippedBecause: 'Each photo is a file of its own' },
    findSent: {
      skippedBecause: 'Only the lost answer names the photo, and storing it twice does no harm',
    },
    send: (writeTo) => writeTo(DailyClient).uploadResolutionPhoto(checklistId, photo),
  });

/** Throws when it fails. */
export const deletePhoto = (name: string): Promise<unknown> =>
  write({
    hasConflict: { skippedBecause: 'No answer of the checklist names the photo any more' },
    findSent: {
      skippedBecause: 'The app tries again until the storage says that the photo is gone',
    },
    send: (writeTo) => writeTo(StorageClient).delete(name),
  });
