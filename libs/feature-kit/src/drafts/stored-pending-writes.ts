import type { PendingWrites } from '../write';
import { type FormSubject, pendingWork } from './form-drafts';

/**
 * For `write`, which notes a doubt about everything that was sent without a clear answer. These doubts lie on the device:
 * they outlive the app, and the session of the person who has sent something.
 */
export function storedPendingWrites(
  subject: FormSubject,
): PendingWrites & { clear(): Promise<void> } {
  const idOf = (key: string) => ({ ...subject, form: `sent: ${key}` });
  return {
    get: (key) => pendingWork.find(idOf(key)) as ReturnType<PendingWrites['get']>,
    set: (key, doubt) => pendingWork.save(idOf(key), doubt, undefined),
    delete: (key) => pendingWork.save(idOf(key), undefined, undefined),
    /** Forgets all doubts about the subject: what became of them is no longer of interest. */
    clear: () => pendingWork.removeOwn(subject),
  };
}
