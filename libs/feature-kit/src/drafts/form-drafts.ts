import { UserClient } from '@mobile/ondra-br-common-components';
import { clock, HOUR_MS, largeTexts, persistedMember, persistedStore } from '@mobile/platform';

/**
 * What users have typed into forms and not sent yet lies on the device, and outlives the app. Forms use it through
 * `useDraft`. The kinds of drafts stand at the end of this file.
 */

/** What a form is about, such as a task, a ticket or the work of a day. */
export interface FormSubject {
  storeId: string;
  /** Its id, unlike that of anything else that the store's forms are about. */
  subject: string;
}

export interface FormId extends FormSubject {
  /** The form's name: there may be several about one task. A form whose answers change their shape takes another. */
  form: string;
  /**
   * The step that the task has reached. What was typed at another step isn't offered, so nothing belongs in here that
   * may change while somebody types.
   */
  step?: string;
  /** The answers hold for one day of the store, such as a count of stock, which is sold and refilled over night. */
  isOfDay?: boolean;
  /** The work takes long, such as an order of many products: it waits for the person who began it, however long. */
  isLasting?: boolean;
}

/** Lies on the device: a changed shape must still read what older versions wrote. */
interface FormDraft extends FormId {
  typed: unknown;
  /** When it was last typed into, in milliseconds. */
  at: number;
  /** The author's login. */
  by: string | null;
}

/** Milliseconds for which a count stays true across midnight: somebody may be counting just then. */
const PAST_MIDNIGHT_MS = 3 * HOUR_MS;

interface DraftOptions {
  /** Who finds the drafts: everybody in the store, or only the person who has typed them. */
  owner: 'store' | 'author';
  ttlHours: number;
  storage?: typeof largeTexts;
}

const FORM_OPTIONS: DraftOptions = { owner: 'author', ttlHours: 12 };

const hasSameSubject = (a: FormSubject, b: FormSubject) =>
  a.storeId === b.storeId && a.subject === b.subject;

/** Drafts under one key of the device, held in memory so that a form opens with what was typed. */
export function createDrafts(key: string, { owner, ttlHours, storage } = FORM_OPTIONS) {
  const store = persistedStore<{ DRAFTS: FormDraft[] }>(key, { owner, storage });
  const storedDrafts = persistedMember<'DRAFTS', FormDraft[]>(store, 'DRAFTS', []);
  function isRecent({ at, isOfDay, isLasting }: FormDraft): boolean {
    if (isLasting) return true;
    const age = clock.now().getTime() - at;
    if (!isOfDay) return age < ttlHours * HOUR_MS;
    return age < PAST_MIDNIGHT_MS || clock.isToday(new Date(at).toISOString());
  }
  /** The phone goes from hand to hand: nobody must send what somebody else has typed as their own. */
  const isForThisUser = ({ by }: FormDraft) =>
    owner === 'store' || by === UserClient.current().login;

  /** Never fails: on a device without room the user types on. */
  async function change(edit: (drafts: FormDraft[]) => FormDraft[]): Promise<void> {
    try {
      await storedDrafts.change((drafts) => edit(drafts.filter(isRecent)));
    } catch {
      console.error('What is being typed finds no room on this device');
    }
  }
  const withoutDraft = (drafts: FormDraft[], id: FormId) =>
    drafts.filter(
      (other) => !hasSameSubject(other, id) || other.form !== id.form || !isForThisUser(other),
    );
  const remove = (id: FormId): Promise<void> => change((drafts) => withoutDraft(drafts, id));

  return {
    /** Settles once drafts can be found. */
    ready: store.ready,

    /** Whether leaving the page removes the draft. What a service may already have stays. */
    isRemovedOnLeave: owner === 'author',

    find({ form, step, isOfDay, ...subject }: FormId): unknown {
      const draft = store
        .get('DRAFTS', [])
        .find(
          (other) =>
            hasSameSubject(other, subject) &&
            other.form === form &&
            other.step === step &&
            isForThisUser(other),
        );
      // The form that asks says whether its answers last for one day alone.
      return draft && isRecent({ ...draft, isOfDay }) ? draft.typed : undefined;
    },

    /** A form that is `blank` again has no draft. */
    save(id: FormId, typed: unknown, blank?: unknown): Promise<void> {
      if (JSON.stringify(typed) === JSON.stringify(blank)) return remove(id);
      const draft = { ...id, typed, at: clock.now().getTime(), by: UserClient.current().login };
      return change((drafts) => [...withoutDraft(drafts, id), draft]);
    },

    remove,

    /** Removes the user's drafts about the subject, once the service has them. */
    removeForUser: (subject: FormSubject): Promise<void> =>
      change((drafts) =>
        drafts.filter((other) => !hasSameSubject(other, subject) || !isForThisUser(other)),
      ),

    /** Removes everybody's drafts about the subject for which `isOver` says so. */
    removeForEveryone: (subject: FormSubject, isOver: (typed: unknown) => boolean): Promise<void> =>
      change((drafts) =>
        drafts.filter((other) => !hasSameSubject(other, subject) || !isOver(other.typed)),
      ),
  };
}

export const formDrafts = createDrafts('@formDrafts');

/**
 * What was sent without a clear answer, or still has to be sent. A week outlives a weekend, and the next person on the
 * phone can settle it.
 */
export const pendingWork = createDrafts('@unsettled', { owner: 'store', ttlHours: 7 * 24 });

/** Photos still to be stored, though their form has been sent. */
export const pendingPhotos = createDrafts('@latePhotos', {
  owner: 'store',
  ttlHours: 7 * 24,
  storage: largeTexts,
});

/** Photos of unsent forms, apart from `formDrafts`, which are written again with every letter typed. */
export const photoDrafts = createDrafts('@photoDrafts', { ...FORM_OPTIONS, storage: largeTexts });
