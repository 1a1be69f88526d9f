import { ConflictError, UnknownOutcomeError, write, writeOnce } from '@mobile/feature-kit';
import { FirebaseClient, UserClient } from '@mobile/ondra-br-common-components';
import DailyClient from '../clients/daily-client';
import { type Daily, getFinishedState } from '../daily';
import { fetchDaily } from './fetch-daily';
import { getStoredChecklist } from './load-checklist';
import { answersMissingFrom, mergeDaily } from './merge-daily';
import { sendAnswers } from './send';

/** Whether the checklist is with the managers, or they have ended it. */
const isFinished = async (_id: string) => (await fetchDaily(_id)).state !== 'STARTING';

/**
 * Sends the answers that this phone shows and the service lacks. Phones write whole checklists, so two that send at the
 * same time can wipe each other's, and the managers must see all that was on the screen.
 */
async function resendLostAnswers(shown: Daily, theirs: Daily): Promise<void> {
  const merged = mergeDaily((await getStoredChecklist(shown._id)) ?? shown, theirs);
  if (answersMissingFrom(theirs, merged).length === 0) return;
  if (!(await sendAnswers(merged)))
    throw new Error('The service lacks answers, and has not taken them');
}

/**
 * Finishes a checklist for the whole store. If a colleague was first, nothing is written: the managers may have ended
 * their revision since.
 */
export async function finishChecklist(
  checklist: Daily,
): Promise<'finished' | 'already finished' | 'failed'> {
  const { _id } = checklist;
  try {
    await write<true>({
      retryKey: `finish ${_id}`,
      async hasConflict() {
        const theirs = await fetchDaily(_id);
        if (theirs.state !== 'STARTING') return true;
        await resendLostAnswers(checklist, theirs); // if this fails, nothing is finished
        return false;
      },
      async send(writeTo) {
        // `update` doesn't tell a refusal from a lost answer.
        if (!(await writeTo(DailyClient).update(_id, { state: getFinishedState(checklist) })))
          throw new UnknownOutcomeError('Not confirmed');
        return true;
      },
      findSent: async () => (await isFinished(_id)) || undefined,
    });
    return 'finished';
  } catch (error) {
    if (error instanceof ConflictError) return 'already finished';
    console.error((error as Error).message);
    return 'failed';
  }
}

/** No page waits for this, or hears of a failure. Nothing tries again: a second message would confuse. */
export async function notifyManagers({ store }: Daily, title: string): Promise<void> {
  await writeOnce({ because: 'No service knows who got the message' }, (writeTo) =>
    writeTo(FirebaseClient).sendNotification({
      managerStoreId: store,
      title,
      message: `Olá, o processo de ${title.toLowerCase()} está pronto. Confira o resumo aqui`,
      sendByAd: UserClient.current().login ?? undefined,
    }),
  ).catch((error: Error) => console.error(error.message));
}
