import { UserClient } from '@mobile/ondra-br-common-components';
import { clock, HOUR, largeTexts, persistedStore, storeMember } from '@mobile/platform';

/** What a form is about. */
export interface FormSubject {
  storeId: string;
  /** A task, a day, a ticket: whatever tells it from the others of the store. */
  subject: string;
}

export interface FormId extends FormSubject {
  /** Which of the forms about it. A form whose answers change their shape takes another name. */
  form: string;
  /** Where the subject stands. What was typed before it moved on is never offered afterwards. */
  step?: string;
  /** It is true for the store's day alone, as a count of stock that is sold and refilled over night. */
  isOfDay?: boolean;
  /** Gathered over a long time, as an order of many products: it waits for whoever began it, however long. */
  isLasting?: boolean;
}

/** Lies on the device: a changed shape must still read what older versions wrote. */
interface FormDraft extends FormId {
  typed: unknown;
  /** When it was last typed into, in milliseconds. */
  at: number;
  /** The login of who typed it. Versions before this one didn't tell. */
  by?: string | null;
}

/** For whoever counts across midnight. */
const PAST_THE_DAY = 3 * HOUR;

interface Keeping {
  /** Found by everybody who works in the store, or only by who has typed it. */
  of: 'store' | 'each';
  /** Hours. */
  keptFor: number;
  place?: typeof largeTexts;
}

const AS_TYPED: Keeping = { of: 'each', keptFor: 12 };

const isAbout = (a: FormSubject, b: FormSubject) =>
  a.storeId === b.storeId && a.subject === b.subject;

/** Drafts under one key of the device. They are found in memory, so that a form opens with what was typed. */
export function draftsUnder(key: string, { of, keptFor, place } = AS_TYPED) {
  const held = persistedStore<{ DRAFTS: FormDraft[] }>(key, { of, place });
  const kept = storeMember<'DRAFTS', FormDraft[]>(held, 'DRAFTS', []);
  function isRecent({ at, isOfDay, isLasting }: FormDraft): boolean {
    if (isLasting) return true;
    const age = clock.now().getTime() - at;
    if (!isOfDay) return age < keptFor * HOUR;
    return age < PAST_THE_DAY || clock.isToday(new Date(at).toISOString());
  }
  /** The phone goes from hand to hand: the next one must not send as their own what somebody else has typed. */
  const isOwn = ({ by }: FormDraft) =>
    of === 'store' || by === undefined || by === UserClient.current().login;

  /** Never fails: a device without room must not get in the way of who types. */
  async function change(edit: (drafts: FormDraft[]) => FormDraft[]): Promise<void> {
    try {
      await kept.change((drafts) => edit(drafts.filter(isRecent)));
    } catch {
      console.error('What is being typed finds no room on this device');
    }
  }
  return {
    /** Settles once drafts can be found. */
    ready: held.ready,

    /** What was typed is given up with its page; what a service has is not. */
    endsWithPage: of === 'each',

    find({ form, step, isOfDay, ...subject }: FormId): unknown {
      const draft = held
        .get('DRAFTS', [])
        .find(
          (other) =>
            isAbout(other, subject) && other.form === form && other.step === step && isOwn(other),
        );
      return draft && isRecent({ ...draft, isOfDay }) ? draft.typed : undefined;
    },

    /** A form that is as `blank` as at first has no draft. */
    keep(id: FormId, typed: unknown, blank: unknown): Promise<void> {
      const isBlank = JSON.stringify(typed) === JSON.stringify(blank);
      const draft = { ...id, typed, at: clock.now().getTime(), by: UserClient.current().login };
      return change((drafts) => [
        ...drafts.filter((other) => !isAbout(other, id) || other.form !== id.form || !isOwn(other)),
        ...(isBlank ? [] : [draft]),
      ]);
    },

    /** Once the service has what was typed. */
    drop: (subject: FormSubject): Promise<void> =>
      change((drafts) => drafts.filter((other) => !isAbout(other, subject) || !isOwn(other))),

    /** For what is over, whoever has typed into it. */
    dropOfAll: (subject: FormSubject, isOver: (typed: unknown) => boolean): Promise<void> =>
      change((drafts) =>
        drafts.filter((other) => !isAbout(other, subject) || !isOver(other.typed)),
      ),
  };
}

/** What users have typed into forms and not sent yet. */
export const formDrafts = draftsUnder('@formDrafts');

/**
 * What a service may have already or is still owed. It outlives a weekend, and whoever is signed in next can settle it.
 */
export const unsettled = draftsUnder('@unsettled', { of: 'store', keptFor: 7 * 24 });

/** Photos of what the store has noted already, and that no storage has yet. */
export const latePhotos = draftsUnder('@latePhotos', {
  of: 'store',
  keptFor: 7 * 24,
  place: largeTexts,
});

/** Photos that no storage has yet. They lie apart: every letter typed writes all that lies beside it once more. */
export const photoDrafts = draftsUnder('@photoDrafts', { ...AS_TYPED, place: largeTexts });
