import type { Doubts } from '../delivery';
import { type FormSubject, formDrafts } from './form-drafts';

/** Doubts that outlive the app. They lie beside what is typed about the subject, and are dropped with it. */
export function keptDoubts(subject: FormSubject): Doubts {
  const idOf = (key: string) => ({ ...subject, form: `sent: ${key}` });
  return {
    get: (key) => formDrafts.find(idOf(key)) as ReturnType<Doubts['get']>,
    set: (key, doubt) => formDrafts.keep(idOf(key), doubt, undefined),
    delete: (key) => formDrafts.keep(idOf(key), undefined, undefined),
  };
}
