import { type Doubts, Overtaken, Unanswered, write } from '@mobile/feature-kit';
import { FirebaseClient, UserClient } from '@mobile/ondra-br-common-components';
import { type HttpError, inTurn, persistedStore } from '@mobile/platform';
import DailyClient from '../clients/daily-client';
import type { Daily } from '../daily';
import { fetchDaily } from './fetch-daily';
import { growingPauses } from './growing-pauses';
import { keptChecklist } from './load-checklist';
import { mergeDaily, missingFrom } from './merge-daily';
import { sendAnswers } from './send';

/** A checklist that was finished on this phone. Kept on the device until the store's managers were told. */
interface Finish {
  store: string;
  title: string;
  /** The login of the user who finished it. */
  by: string | null;
  /** The service has confirmed that it is finished. Missing while nobody knows. */
  isTaken?: true;
}

const held = persistedStore<{ FINISHES: Record<string, Finish> }>('@checklistFinishes', {
  of: 'store',
});

/**
 * Keeps the record of a finished checklist, or removes it if no `finish` is given. Never fails: on a full device the
 * record is remembered until the app ends.
 */
async function keep(_id: string, finish?: Finish): Promise<void> {
  try {
    await held.change('FINISHES', {}, ({ [_id]: _, ...others }) =>
      finish ? { ...others, [_id]: finish } : others,
    );
  } catch (error) {
    console.error((error as Error).message);
  }
}
const finishes = () => held.get('FINISHES', {} as Record<string, Finish>);

/**
 * Where `write` notes an attempt whose answer got lost. `delete` does nothing, since the note is needed until the
 * managers were told.
 */
const doubts: Doubts = {
  get: (_id) => (finishes()[_id] ? { note: finishes()[_id] } : undefined),
  set: (_id, { note }) => keep(_id, note as Finish),
  delete: () => undefined,
};

/** Says when to tell the managers of a finished checklist again, after a service has refused. */
const pauses = growingPauses();

/** Finishing a checklist and telling its managers happen one after the other. */
const turnOf = (_id: string) => `finish ${_id}`;

/** Whether the service has the checklist as finished: it is with the managers, or they have ended it. */
const isHandedOn = async (_id: string) => (await fetchDaily(_id)).state !== 'STARTING';

/**
 * Sends the answers that this phone shows and the service lacks. Phones write whole checklists, so two that send at the
 * same time can wipe each other's answers. The managers must see all answers that were on the screen at the finish.
 */
async function sendWiped(shown: Daily, theirs: Daily): Promise<void> {
  const merged = mergeDaily((await keptChecklist(shown._id)) ?? shown, theirs);
  if (missingFrom(theirs, merged).length === 0) return;
  if (!(await sendAnswers(merged)))
    throw new Error('The service lacks answers, and has not taken them');
}

/** The state of a finished checklist. Only openings and closings are revised by the managers. */
export const stateAfter = ({ type }: Pick<Daily, 'type'>) =>
  type === 'CUSTOM' ? 'FINISHED' : 'REVISION';

/**
 * Finishes a checklist for the whole store. If a colleague was first, nothing is written: the managers may have ended
 * their revision since.
 */
export const finishChecklist = (
  checklist: Daily,
  title: string,
): Promise<'finished' | 'finished before' | 'failed'> =>
  inTurn(turnOf(checklist._id), async () => {
    const { _id, store } = checklist;
    const finish: Finish = { store, title, by: UserClient.current().login };
    const state = stateAfter(checklist);
    try {
      await write<true, Finish>({
        key: _id,
        doubts,
        note: () => finish,
        async isOvertaken() {
          const theirs = await fetchDaily(_id);
          if (theirs.state !== 'STARTING') return true;
          await sendWiped(checklist, theirs);
          return false;
        },
        async send(to) {
          // `update` doesn't tell a refusal from a lost answer.
          if (!(await to(DailyClient).update(_id, { state })))
            throw new Unanswered('Not confirmed');
          return true;
        },
        find: async () => (await isHandedOn(_id)) || undefined,
      });
    } catch (error) {
      if (error instanceof Overtaken) {
        pauses.delete(_id);
        return 'finished before';
      }
      console.error((error as Error).message);
      return 'failed';
    }
    await keep(_id, { ...finish, isTaken: true });
    pauses.delete(_id);
    return 'finished';
  });

const tellManagers = ({ store, title, by }: Finish) =>
  write({
    isOvertaken: { because: 'Only the phone that has finished the checklist tells the managers' },
    find: { because: 'No service knows who got the message, and a second one would confuse' },
    send: (to) =>
      to(FirebaseClient).sendNotification({
        managerStoreId: store,
        title,
        message: `Olá, o processo de ${title.toLowerCase()} está pronto. Confira o resumo aqui`,
        sendByAd: by ?? undefined,
      }),
  });

/**
 * Notifies the store's managers of each checklist that was finished on this phone. Where the service's answer got lost,
 * it is first asked whether the checklist is finished. No page waits for this.
 */
export async function tellOfFinished(): Promise<void> {
  await held.ready;
  const tell = async (_id: string) => {
    const finish = finishes()[_id];
    if (!finish) return;
    if (finish.isTaken ?? (await isHandedOn(_id))) await tellManagers(finish);
    await keep(_id);
  };
  for (const _id of Object.keys(finishes())) {
    if (!pauses.isDue(_id)) continue;
    await inTurn(turnOf(_id), () => tell(_id)).catch(({ message, response }: HttpError) => {
      console.error(message);
      // Without a response the line has failed, and the next run tries again.
      if (response) pauses.add(_id);
    });
  }
}
