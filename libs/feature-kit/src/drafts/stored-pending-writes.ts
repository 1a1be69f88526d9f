import type { PendingWrites } from '../write';
import { type FormSubject, unsettled } from './form-drafts';

/**
 * For `write`, which notes a doubt about everything that was sent without a clear answer. These doubts lie on the device:
 * they outlive the app, and the session of the person who has sent something.
 */
export function storedPendingWrites(
  subject: FormSubject,
): PendingWrites & { clear(): Promise<void> } {
  const idOf = (key: string) => ({ ...subject, form: `sent: ${key}` });
  return {
    get: (key) => unsettled.find(idOf(key)) as ReturnType<PendingWrites['get']>,
    set: (key, doubt) => unsettled.keep(idOf(key), doubt, undefined),
    delete: (key) => unsettled.keep(idOf(key), undefined, undefined),
    /** Forgets all doubts about the subject: what became of them is no longer of interest. */
    clear: () => unsettled.drop(subject),
  };
}
