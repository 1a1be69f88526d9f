import type { PendingWrites } from '../write';
import { type FormSubject, pendingWork } from './form-drafts';

/** `pendingWrites` for `write` that lie on the device: they outlive the app, and the session of the sender. */
export function storedPendingWrites(
  subject: FormSubject,
): PendingWrites & { clear(): Promise<void> } {
  const idOf = (key: string) => ({ ...subject, form: `sent: ${key}` });
  return {
    get: (key) => pendingWork.find(idOf(key)) as ReturnType<PendingWrites['get']>,
    set: (key, pendingWrite) => pendingWork.save(idOf(key), pendingWrite),
    delete: (key) => pendingWork.remove(idOf(key)),
    /** Forgets all pending work about the subject, that of colleagues too: it belongs to the store. */
    clear: () => pendingWork.removeForUser(subject),
  };
}
